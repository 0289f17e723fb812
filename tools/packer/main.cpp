// Turns the configurations that writers edit into the files that the game loads, and tells their mistakes.
//   pack-content CONTENT-FOLDER OUTPUT-FOLDER [--levels]
// The option also prints how hard the levels are.
#include <iostream>

#include "engine/data/Files.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetStorage.h"
#include "tools/packer/Downloads.h"
#include "tools/packer/LevelTable.h"
#include "tools/packer/Pack.h"

static void WriteFiles(const std::string& folder, const std::map<std::string, std::string>& files) {
  for (const auto& [path, bytes] : files) engine::Files::Write(folder + "/" + path, bytes);
}

int main(int count, char** arguments) {
  const bool tellsLevels = count == 4 && arguments[3] == std::string("--levels");
  if (count != 3 && !tellsLevels) {
    std::cerr << "pack-content CONTENT-FOLDER OUTPUT-FOLDER [--levels]\n";
    return 2;
  }
  game::AlphabetStorage alphabets;
  const std::string source = arguments[1], output = arguments[2];
  packer::Content content = packer::Content::Read(source);
  WriteFiles(output + "/downloads", packer::PackDownloads(content, source + "/downloads"));
  WriteFiles(output + "/configs", packer::Pack(content, alphabets));
  if (tellsLevels) std::cout << packer::LevelTable(content, alphabets) << "\n";
  for (const std::string& mistake : content.mistakes) std::cerr << mistake << "\n";
  return content.mistakes.empty() ? 0 : 1;
}
