#include "engine/data/Prefs.h"

#include <zlib.h>

#include <map>
#include <variant>

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/ProtectedFile.h"

namespace engine {
namespace {

struct Stored {
  std::map<std::string, int> numbers;
  std::map<std::string, std::string> texts;
  int64_t checksum = 0;  // of all that; older versions write none

  bool operator==(const Stored&) const = default;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("numbers", numbers)("texts", texts)("checksum", checksum);
  }
};

// One wrong bit may leave a good text with another account in it.
int64_t ChecksumOf(Stored values) {
  values.checksum = 0;
  const std::string text = Json::Write(values);
  return crc32(0, reinterpret_cast<const Bytef*>(text.data()), text.size());
}

constexpr char kPassword[] = "preferences";

// They are kept in two files, as the player's account hangs on them. The first one decides while it is whole: only that
// one is known to older versions.
template <PrefsFile file>
struct Store {
  // The values of the present data folder.
  static Store& Open() {
    static Store store = [] {
      Loop::OnShutdown([] { Open() = Store(); });
      return Store();
    }();
    if (const std::string folder = Files::DataFolder(); folder != store._folder) {
      store = Store();
      store._folder = folder;
      store.Load();
    }
    return store;
  }

  Stored& Change() {
    if (!std::exchange(_changed, true)) Loop::Post([] { Open().Save(); });
    return values;
  }

  void Save() {
    if (!std::exchange(_changed, false)) return;
    values.checksum = ChecksumOf(values);
    const std::string text = Json::Write(values);
    for (const std::string& path : {_folder + kFirst, _folder + kSecond}) {
      if (kIsPlain)
        Files::TryWrite(path, text);
      else
        ProtectedFile::Write(path, text, kPassword);
    }
  }

  Stored values;

 private:
  static constexpr bool kIsPlain = file == PrefsFile::Plain;
  static constexpr const char* kFirst = kIsPlain ? "/preferences.json" : "/preferences.actk";
  static constexpr const char* kSecond = kIsPlain ? "/preferences.copy.json" : "/preferences.copy.actk";

  void Load() {
    const std::optional<Stored> first = Read(_folder + kFirst), second = Read(_folder + kSecond);
    values = first ? *first : second.value_or(Stored());
    if (first != second) Change();
  }

  static std::optional<Stored> Read(const std::string& path) {
    try {
      const auto text = kIsPlain ? Files::Read(path) : ProtectedFile::Read(path, kPassword).bytes;
      if (!text) return std::nullopt;
      const Stored stored = Json::Read<Stored>(*text);
      if (stored.checksum == 0 || stored.checksum == ChecksumOf(stored)) return stored;
      Files::SetAside(path);
    } catch (const std::exception&) {
      Files::SetAside(path);
    }
    return std::nullopt;
  }

  std::string _folder;
  bool _changed = false;
};

}  // namespace

template <PrefsFile file>
int PrefsOf<file>::GetInt(const std::string& key, int otherwise) {
  const auto& numbers = Store<file>::Open().values.numbers;
  const auto found = numbers.find(key);
  return found == numbers.end() ? otherwise : found->second;
}
template <PrefsFile file>
std::string PrefsOf<file>::GetText(const std::string& key, const std::string& otherwise) {
  const auto& texts = Store<file>::Open().values.texts;
  const auto found = texts.find(key);
  return found == texts.end() ? otherwise : found->second;
}
template <PrefsFile file>
void PrefsOf<file>::Set(const std::string& key, int value) {
  Delete(key);
  Store<file>::Open().Change().numbers[key] = value;
}
template <PrefsFile file>
void PrefsOf<file>::Set(const std::string& key, std::string_view value) {
  Delete(key);
  Store<file>::Open().Change().texts[key] = value;
}
template <PrefsFile file>
bool PrefsOf<file>::Has(const std::string& key) {
  const Stored& values = Store<file>::Open().values;
  return values.numbers.count(key) || values.texts.count(key);
}
template <PrefsFile file>
void PrefsOf<file>::Delete(const std::string& key) {
  if (!Has(key)) return;
  Stored& values = Store<file>::Open().Change();
  values.numbers.erase(key);
  values.texts.erase(key);
}
template <PrefsFile file>
void PrefsOf<file>::DeleteAll() {
  Store<file>::Open().Change() = {};
}
template <PrefsFile file>
void PrefsOf<file>::Save() {
  Store<file>::Open().Save();
}

template class PrefsOf<PrefsFile::Plain>;
template class PrefsOf<PrefsFile::Obscured>;

}  // namespace engine
