/*
 * Finds a text by language and id. The first lookup builds an index from id to item, later ones
 * reuse it, and the event that configurations are loaded empties it, so the next lookup builds it
 * anew.
 */
#include "game/SplashModule/Feature/LocalizationProvider.h"

#include "content/LocalizationCollection.pb.h"

namespace game {
namespace {

using content::LocalizationItem;

// Member pointers to one language's presence check and text, so that a language id can pick the
// field at run time.
struct Column {
  bool (LocalizationItem::*isThere)() const;
  const std::string& (LocalizationItem::*text)() const;
};

// COLUMN(en) makes the key "en" with has_en and en, so a language id must be spelled like its
// field.
#define COLUMN(name)                                                  \
  {                                                                   \
#name, { &LocalizationItem::has_##name, &LocalizationItem::name } \
  }
const std::unordered_map<std::string, Column> kColumns = {
    COLUMN(en), COLUMN(es), COLUMN(it), COLUMN(tr), COLUMN(ru),
    COLUMN(fr), COLUMN(de), COLUMN(pt), COLUMN(uk), COLUMN(engb),
};
#undef COLUMN

}  // namespace

LocalizationProvider::LocalizationProvider(const LocalizationCollection& texts, IConfigurationsManager& configurations,
                                           ILogService& logService)
    : _texts(texts), _logService(logService) {
  // The index holds pointers into the collection, which must not be used once its items are
  // replaced.
  _configurationsLoaded = configurations.OnConfigurationsLoaded().Subscribe([this] { _index.clear(); });
}

std::optional<std::string> LocalizationProvider::GetLocalizationText(const std::string& languageId,
                                                                     const std::string& id) {
  if (_texts.empty()) {
    _logService.LogWarning("Try to load key: " + id + ", but localization collection is empty (not loaded)");
    return "";
  }
  // Where two items share an id, try_emplace keeps the first.
  if (_index.empty())
    for (const LocalizationItem& item : _texts)
      if (!item.id().empty()) _index.try_emplace(item.id(), &item);
  const auto item = _index.find(id);
  if (item == _index.end()) {
    _logService.LogWarning("Localization with id " + id + " not found");
    return "";
  }
  const auto column = kColumns.find(languageId);
  if (column == kColumns.end()) return "";
  // A field that is not set gives nullopt, while an unknown id or language gives an empty text, so
  // callers can tell the cases apart.
  if (!(item->second->*column->second.isThere)()) return std::nullopt;
  return (item->second->*column->second.text)();
}

}  // namespace game
