#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"

namespace game {

// Gives the text service the texts of the remote configuration.
class L12SetProviderCommand final : public ICommand {
 public:
  L12SetProviderCommand(IL12& l12, ILocalizationProvider& provider) : _l12(l12), _provider(provider) {}
  Task<> ExecuteAsync(CancellationToken) override {
    _l12.SetLocalizationProvider(_provider);
    return CompletedTask();
  }

 private:
  IL12& _l12;
  ILocalizationProvider& _provider;
};

// Chooses the language. New players may then choose another one, where the configuration says so.
class L12InitializeCommand final : public Object, public ICommand {
 public:
  L12InitializeCommand(IUserProfile& userProfile, ILanguageService& languageService, INavigation& navigation, IL12& l12,
                       IAnalytics& analytics)
      : _userProfile(userProfile),
        _languageService(languageService),
        _navigation(navigation),
        _l12(l12),
        _analytics(analytics) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  IUserProfile& _userProfile;
  ILanguageService& _languageService;
  INavigation& _navigation;
  IL12& _l12;
  IAnalytics& _analytics;
};

}  // namespace game
