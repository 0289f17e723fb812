#pragma once

#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserSettingsModule/Feature/LanguageSelector.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class LanguageService final : public ILanguageService {
 public:
  LanguageService(IUserProfile& userProfile, IUserProfileSettings& settings, IL12& l12,
                  const LanguageSettings& languageSettings, ILevelManager& levelManager,
                  ILanguageSelector& languageSelector, const GameplaySettings& gameplaySettings)
      : _userProfile(userProfile),
        _settings(settings),
        _l12(l12),
        _languageSettings(languageSettings),
        _levelManager(levelManager),
        _languageSelector(languageSelector),
        _gameplaySettings(gameplaySettings) {}

  bool IsLanguageSet() const override { return !CurrentLanguage().empty(); }
  bool IsManualLanguageSelection() const override;
  std::string CurrentLanguage() const override { return _settings.LanguageCode(); }
  std::vector<std::string> GetSupportedLanguages() const override;
  void AutoSelectLanguage() override;
  void ChangeLanguage(const std::string& code) override;
  void SetLanguage(const std::string& code) override;

 private:
  std::string ChooseForDevice() const;

  IUserProfile& _userProfile;
  IUserProfileSettings& _settings;
  IL12& _l12;
  const LanguageSettings& _languageSettings;
  ILevelManager& _levelManager;
  ILanguageSelector& _languageSelector;
  const GameplaySettings& _gameplaySettings;
};

}  // namespace game
