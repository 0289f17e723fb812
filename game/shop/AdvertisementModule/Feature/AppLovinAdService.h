#pragma once

#include "engine/platform/IAdQuality.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagProvider.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"
#include "game/player/UserProfile/Infrastructure/IUserIdProvider.h"
#include "game/shop/AdvertisementModule/Feature/AmazonSDKManager.h"
#include "game/shop/AdvertisementModule/Feature/AutoRetriesDisableService.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdvertisement.h"

namespace game {

// Starts the ad network and its two companions with what the player allows.
class AppLovinAdService final : public Object, public IAdvertisement {
 public:
  AppLovinAdService(engine::IAdMediation& mediation, engine::IAdQuality& adQuality, IUserIdProvider& userIdProvider,
                    IDebugMode& debugMode, AmazonSDKManager& amazonSDKManager, ICrashlyticsManager& crashlyticsManager,
                    AutoRetriesDisableService& autoRetriesDisableService, IDoNotSellFlagProvider& doNotSellFlagProvider,
                    IConsentService& consentService, const AdNetworkAccounts& accounts)
      : _mediation(mediation),
        _adQuality(adQuality),
        _userIdProvider(userIdProvider),
        _debugMode(debugMode),
        _amazonSDKManager(amazonSDKManager),
        _crashlyticsManager(crashlyticsManager),
        _autoRetriesDisableService(autoRetriesDisableService),
        _doNotSellFlagProvider(doNotSellFlagProvider),
        _consentService(consentService),
        _accounts(accounts) {}

  void Initialize(const std::vector<std::string>& adUnitIds, bool doNotSell) override;
  void SetUserTestStatus(bool) override {}
  void ShowMediationDebugger() override;

 private:
  Task<> StartAdQuality();
  void SetDoNotSell(bool doNotSell);
  // What the network refuses is told, and stops nothing.
  void Guard(const char* crashKey, const char* error, const std::function<void()>& call);
  bool HasArgument(const char* name) const { return !_debugMode.GetDebugModeArgument(name).value_or("").empty(); }

  engine::IAdMediation& _mediation;
  engine::IAdQuality& _adQuality;
  IUserIdProvider& _userIdProvider;
  IDebugMode& _debugMode;
  AmazonSDKManager& _amazonSDKManager;
  ICrashlyticsManager& _crashlyticsManager;
  AutoRetriesDisableService& _autoRetriesDisableService;
  IDoNotSellFlagProvider& _doNotSellFlagProvider;
  IConsentService& _consentService;
  const AdNetworkAccounts& _accounts;
  Subscription _doNotSellChanged;
};

}  // namespace game
