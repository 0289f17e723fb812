#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>

#include "Folders.h"

namespace {

// The folders that files below a folder may include from; a module's own Feature is open to its Feature alone.
bool MayInclude(const std::string& file, const std::string& included) {
  const auto startsWith = [](const std::string& text, const std::string& start) { return text.rfind(start, 0) == 0; };
  const std::regex modulePart("^game/([^/]+)/(Infrastructure|Feature)/");
  std::smatch to, from;
  if (startsWith(file, "engine/")) return !startsWith(included, "game/") && !startsWith(included, "app/");
  if (startsWith(file, "backend/")) return !startsWith(included, "game/") && !startsWith(included, "engine/");
  if (!startsWith(file, "game/")) return true;
  if (startsWith(included, "app/") || startsWith(included, "backend/")) return false;
  if (!std::regex_search(included, to, modulePart) || to[2] == "Infrastructure") return true;
  return std::regex_search(file, from, modulePart) && from[2] == "Feature" && from[1] == to[1];
}

TEST(Includes, ModulesSeeOnlyWhatOthersShow) {
  EXPECT_FALSE(MayInclude("game/Lobby/Feature/A.cpp", "game/Store/Feature/B.h"));
  EXPECT_FALSE(MayInclude("game/Lobby/Infrastructure/A.h", "game/Lobby/Feature/B.h"));

  const std::filesystem::path root = kSourceFolder;
  const std::regex include("^\\s*#include\\s+\"([^\"]+)\"");
  int files = 0;
  for (const char* folder : {"engine", "game", "backend"}) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(root / folder)) {
      if (entry.path().extension() != ".h" && entry.path().extension() != ".cpp") continue;
      ++files;
      const std::string file = std::filesystem::relative(entry.path(), root).string();
      std::ifstream lines(entry.path());
      for (std::string line; std::getline(lines, line);) {
        std::smatch match;
        if (!std::regex_search(line, match, include)) continue;
        EXPECT_TRUE(MayInclude(file, match[1])) << file << " includes " << match[1];
      }
    }
  }
  EXPECT_GT(files, 0);
}

}  // namespace
