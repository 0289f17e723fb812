#pragma once

#include <string>
#include <string_view>

namespace engine {

enum class PrefsFile { Plain, Obscured };

// Small values under a key that outlast the game: whole numbers and texts. Changes are written together in the next
// frame, or at once by Save. Main thread only.
template <PrefsFile file>
class PrefsOf {
 public:
  // The given value where the key has none of that kind.
  static int GetInt(const std::string& key, int otherwise = 0);
  static std::string GetText(const std::string& key, const std::string& otherwise = "");
  static void Set(const std::string& key, int value);
  static void Set(const std::string& key, std::string_view value);
  static bool Has(const std::string& key);
  static void Delete(const std::string& key);
  static void DeleteAll();
  static void Save();
};

using Prefs = PrefsOf<PrefsFile::Plain>;
// These are encrypted, and outlast Prefs::DeleteAll.
using ObscuredPrefs = PrefsOf<PrefsFile::Obscured>;

}  // namespace engine
