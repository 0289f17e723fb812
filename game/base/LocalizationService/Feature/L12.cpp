#include "game/base/LocalizationService/Feature/L12.h"

#include "engine/data/Log.h"
#include "game/base/Core/Infrastructure/Settings.h"
#include "game/base/GameCommon/Infrastructure/StringFormatter.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

using engine::Culture;

void L12::Initialize() {
  _languagesAsset = LoadSettings<LanguagesAsset>("Localization");
  _languageId = "en";
}

std::optional<std::string> L12::Format(const std::string& textId, const std::vector<std::string>& args) const {
  const std::optional<std::string> text = (*this)[textId];
  if (!text || text->empty()) return std::nullopt;
  return StringFormatter::FormatWith(*text, args);
}

std::optional<std::string> L12::InLanguage(const std::string& textId, const std::string& languageId) const {
  if (!CultureExists(languageId)) return std::nullopt;
  return GetLocalizationText(languageId, textId);
}

bool L12::TrySetLocalization(const std::string& languageId) {
  const auto& offered = _languagesAsset.languages;
  if (!CultureExists(languageId) || !Contains(offered, languageId)) {
    Log::Warning("This language {} does not exist", languageId);
    return false;
  }
  _languageId = languageId;
  OnChangeLanguage.Raise();
  return true;
}

bool L12::CultureExists(const std::string& name) const {
  const Culture* const culture = Culture::Find(name);
  return culture && Culture::Get("").ToLower(culture->Name()) == name;
}

std::optional<std::string> L12::GetLocalizationText(const std::string& languageId, const std::string& id) const {
  if (!_provider) {
    Log::Warning("Localization provider is not set");
    return "";
  }
  std::string column = Culture::Get("").ToLower(languageId);
  std::erase(column, '-');
  return _provider->GetLocalizationText(column, id);
}

}  // namespace game
