#include "game/player/UserSettingsModule/Feature/LanguageService.h"

#include "content/GameplaySettings.pb.h"
#include "content/LanguageSettings.pb.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/player/UserSettingsModule/Feature/DeviceRegionProvider.h"

namespace game {
namespace {

constexpr char kDefaultLanguage[] = "en";

}  // namespace

bool LanguageService::IsManualLanguageSelection() const { return _gameplaySettings->LanguageSelect() == 1; }

std::vector<std::string> LanguageService::GetSupportedLanguages() const {
  const std::vector<std::string> known = _l12.GetAllLanguages();
  std::vector<std::string> supported;
  for (const std::string& code : _languageSettings->languages())
    if (Contains(known, code) && !Contains(supported, code)) supported.push_back(code);
  if (supported.empty()) supported.push_back(kDefaultLanguage);
  return supported;
}

void LanguageService::AutoSelectLanguage() {
  // One that only a newer version has counts as none: its levels can't be rejected without their texts.
  const bool isKnown = Contains(_l12.GetAllLanguages(), CurrentLanguage());
  if (_userProfile.IsUserNewlyCreated() || !isKnown) {
    SetLanguage(ChooseForDevice());
  } else if (Contains(GetSupportedLanguages(), CurrentLanguage())) {
    SetLanguage(CurrentLanguage());
  } else {
    ChangeLanguage(ChooseForDevice());
  }
}

void LanguageService::ChangeLanguage(const std::string& code) {
  _levelManager.RejectAllLevels();
  SetLanguage(code);
}

void LanguageService::SetLanguage(const std::string& code) {
  _settings.SetLanguageCode(code);
  _l12.TrySetLocalization(code);
}

std::string LanguageService::ChooseForDevice() const {
  return _languageSelector.Select(engine::Culture::Current(), DeviceRegionProvider::GetDeviceCountryCode(),
                                  GetSupportedLanguages(), kDefaultLanguage);
}

}  // namespace game
