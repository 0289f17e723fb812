#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Files by their path, from any thread. Bytes are held in strings. What fails throws std::system_error with the path.
// Damaged files and failed writes are logged as exceptions, so that players' logs tell of them, too.
class Files {
 public:
  // Where the game keeps its data: "$XDG_DATA_HOME/phrasewalk" unless set.
  static std::string DataFolder();
  static void SetDataFolder(std::string folder);

  // Nothing where there is no such file.
  static std::optional<std::string> Read(const std::string& path);
  // Makes the folder if need be. Whatever happens meanwhile, the file is the old or the new one, never a part of it.
  static void Write(const std::string& path, std::string_view bytes);

  // For files that the game can do without: whatever is wrong with one costs only that file, and nothing is thrown.
  // False where there is nothing to read. A file that can't be read, or that `parse` throws at, is set aside.
  static bool TryRead(const std::string& path, const std::function<void(const std::string& bytes)>& parse);
  // False where it could not be written; the old one stays.
  static bool TryWrite(const std::string& path, std::string_view bytes);

  static bool Exists(const std::string& path);
  static bool FolderExists(const std::string& path);
  // The names of the files directly in a folder, sorted; none where there is no such folder.
  static std::vector<std::string> List(const std::string& folder);
  // False where there was no such file.
  static bool Delete(const std::string& path);
  // Puts a damaged file aside, where it can be looked at and no longer counts; it replaces an earlier one. Nothing is
  // thrown.
  static void SetAside(const std::string& path);
  // Deletes a folder with everything in it.
  static void DeleteTree(const std::string& folder);
};

}  // namespace engine
