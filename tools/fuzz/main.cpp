// Starts the game again and again with damaged files: remote configurations on their way and in the cache, and whatever
// lies on the device. The start must neither crash nor hang, and nothing healthy may be lost.
//
//   fuzz-files [seconds] [first round]
//
// A round does the same every time, so the last number shown repeats a failure.
#include <fmt/ranges.h>
#include <unistd.h>

#include <iostream>

#include "tools/Dice.h"
#include "tools/fuzz/Configurations.h"
#include "tools/fuzz/DeviceFiles.h"

int main(int argc, char** argv) {
  const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(argc > 1 ? std::stoi(argv[1]) : 60);
  const std::string folder = std::filesystem::temp_directory_path() / ("fuzz-" + std::to_string(getpid()));
  std::optional<engine::LogCapture> log(std::in_place);
  try {
    game::Configurations configurations(folder + "/configurations");
    const game::DeviceFiles deviceFiles(folder + "/device");
    for (int round = argc > 2 ? std::stoi(argv[2]) : 0; std::chrono::steady_clock::now() < end; ++round) {
      std::cerr << "\rround " << round << std::flush;
      chance.seed(round);
      alarm(60);  // a start that hangs ends here
      log.reset();
      log.emplace();
      Below(2) ? configurations.TryOne() : deviceFiles.TryOne();
    }
  } catch (const std::exception& failure) {
    std::cerr << "\n" << fmt::format("{}", fmt::join(log->Lines(), "\n")) << "\n" << failure.what() << "\n";
    return 1;
  }
  std::cerr << "\n";
  engine::Files::DeleteTree(folder);
  return 0;
}
