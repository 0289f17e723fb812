#include "engine/data/Prefs.h"

#include <map>
#include <variant>

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/data/ProtectedFile.h"

namespace engine {
namespace {

struct Stored {
  std::map<std::string, int> numbers;
  std::map<std::string, std::string> texts;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("numbers", numbers)("texts", texts);
  }
};

constexpr char kPassword[] = "preferences";

template <PrefsFile file>
struct Store {
  static std::string Path() {
    return Files::DataFolder() + (file == PrefsFile::Plain ? "/preferences.json" : "/preferences.actk");
  }

  // The values of the present data folder.
  static Store& Open() {
    static Store store = [] {
      Loop::OnShutdown([] { Open() = Store(); });
      return Store();
    }();
    if (const std::string path = Path(); path != store._path) {
      store = Store();
      store._path = path;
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
    std::string error;
    try {
      const std::string text = Json::Write(values);
      if constexpr (file == PrefsFile::Plain)
        Files::Write(_path, text);
      else
        error = ProtectedFile::Write(_path, text, kPassword);
    } catch (const std::exception& exception) {
      error = exception.what();
    }
    if (!error.empty()) Log::Error("The preferences could not be saved: {}", error);
  }

  Stored values;

 private:
  void Load() {
    try {
      const std::optional<std::string> text =
          file == PrefsFile::Plain ? Files::Read(_path) : ProtectedFile::Read(_path, kPassword).bytes;
      if (text) values = Json::Read<Stored>(*text);
    } catch (const std::exception&) {
      Files::SetAside(_path);
    }
  }

  std::string _path;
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
