// Turns the configurations that writers edit into the files that the game loads, and tells their mistakes.
//   pack-content CONFIG-FOLDER OUTPUT-FOLDER
#include <iostream>

#include "engine/data/Files.h"
#include "game/base/LogServiceModule/Feature/DebugLogHandler.h"
#include "game/base/LogServiceModule/Feature/LogService.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetStorage.h"
#include "tools/packer/Pack.h"

int main(int count, char** arguments) {
  if (count != 3) {
    std::cerr << "pack-content CONFIG-FOLDER OUTPUT-FOLDER\n";
    return 2;
  }
  game::DebugLogHandler handler;
  game::LogService log(handler);
  game::AlphabetStorage alphabets(log);
  packer::Content content = packer::Content::Read(arguments[1]);
  for (const auto& [path, bytes] : packer::Pack(content, alphabets))
    engine::Files::Write(std::string(arguments[2]) + "/" + path, bytes);
  for (const std::string& mistake : content.mistakes) std::cerr << mistake << "\n";
  return content.mistakes.empty() ? 0 : 1;
}
