// Wanders through the whole game like a player made of dice: taps whatever a finger would reach, solves and loses
// levels, buys, changes the language, sleeps for days, loses the network, ends the game and kills it. Moods lead to
// places that chance seldom finds. It complains of an error in the log, of a crash, where there is nothing to tap or
// taps lead nowhere, and when anything that was won is gone.
//
//   wander [steps] [seed]
//
// The same seed goes the same way.
#include <sodium.h>
#include <unistd.h>

#include <cstdio>
#include <deque>
#include <iostream>
#include <mutex>

#include "engine/data/Random.h"
#include "tools/wanderer/Wanderer.h"

namespace {

using engine::Loop;

constexpr size_t kLastSteps = 25;

// Ids and keys are thrown as well. The backend runs beside the game, and has dice of its own.
void ThrowBytes(void* bytes, size_t size) {
  static std::mutex mutex;
  static std::mt19937 dice[] = {std::mt19937(1), std::mt19937(2)};
  const std::lock_guard lock(mutex);
  for (size_t i = 0; i < size; ++i) static_cast<char*>(bytes)[i] = static_cast<char>(dice[Loop::IsMainThread()]());
}
uint32_t ThrowNumber() {
  uint32_t number = 0;
  ThrowBytes(&number, sizeof number);
  return number;
}

int Walk(const std::string& folder, int steps, unsigned seed) {
  static randombytes_implementation bytes{[] { return "dice"; }, ThrowNumber, nullptr, nullptr, ThrowBytes, nullptr};
  randombytes_set_implementation(&bytes);
  engine::Random::Seed(seed);
  chance.seed(seed);
  try {
    game::Wanderer wanderer(folder, seed);
    for (; steps > 0; --steps) {
      alarm(120);  // a step that hangs ends here
      wanderer.Step();
    }
    wanderer.Finish();
    std::cout << wanderer.Summary() << std::endl;
    return 0;
  } catch (const std::exception& complaint) {
    std::cout << complaint.what() << std::endl;
    return 1;
  }
}

// The walk is a process of its own, so that its last steps are known also where it crashes.
int Watch(int steps, unsigned seed) {
  const std::string folder = std::filesystem::temp_directory_path() / fmt::format("wander-{}", getpid());
  std::filesystem::create_directories(folder);
  const std::string self = std::filesystem::read_symlink("/proc/self/exe");
  FILE* const walk =
      popen(fmt::format("'{0}' --walk '{1}' {2} {3} 2>'{1}/log.txt'", self, folder, steps, seed).c_str(), "r");
  if (!walk) throw std::runtime_error("There is no walk");
  std::deque<std::string> last;
  for (char line[1000]; std::fgets(line, sizeof line, walk);) {
    last.push_back(line);
    if (last.size() > kLastSteps) last.pop_front();
  }
  const bool isFine = pclose(walk) == 0;
  if (isFine) last.erase(last.begin(), last.end() - 1);
  for (const std::string& line : last) std::cout << line;
  if (isFine)
    std::filesystem::remove_all(folder);
  else
    std::cout << "That was with the seed " << seed << "; see " << folder << std::endl;
  return !isFine;
}

}  // namespace

int main(int argc, char** argv) {
  const std::string mode = argc > 1 ? argv[1] : "2000";
  if (mode != "--walk") return Watch(std::stoi(mode), argc > 2 ? std::stoul(argv[2]) : std::random_device()());
  return argc < 5 ? 2 : Walk(std::string(argv[2]) + "/data", std::stoi(argv[3]), std::stoul(argv[4]));
}
