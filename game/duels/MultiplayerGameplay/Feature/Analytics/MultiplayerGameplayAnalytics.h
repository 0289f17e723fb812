#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerGameplayAnalytics.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdInfoService.h"

namespace game {

class MultiplayerGameplayAnalytics final : public IMultiplayerGameplayAnalytics {
 public:
  MultiplayerGameplayAnalytics(IAnalytics& analytics, IAppsFlyerAnalytics& appsFlyerAnalytics,
                               IFirebaseAnalyticsAdapter& firebaseAnalytics, IAdInfoService& adInfoService,
                               ITimeProviderSwitcher& timeProvider, IAdTriggerHandlerRegistry& adTriggerHandlerRegistry,
                               IMultiplayerLevelProgressManager& progress, IActiveLevelAnalytics& activeLevelAnalytics,
                               IUserProfile& userProfile, ITournamentAnalyticsSender& tournamentAnalytics)
      : _analytics(analytics),
        _appsFlyerAnalytics(appsFlyerAnalytics),
        _firebaseAnalytics(firebaseAnalytics),
        _adInfoService(adInfoService),
        _timeProvider(timeProvider),
        _adTriggerHandlerRegistry(adTriggerHandlerRegistry),
        _progress(progress),
        _activeLevelAnalytics(activeLevelAnalytics),
        _userProfile(userProfile),
        _tournamentAnalytics(tournamentAnalytics) {}

  void SendLevelStartEvent(const MultiplayerLevelModel& level, const BaseProfileModel& mainPlayerProfile) override;
  void SendLevelOverEvent(const MultiplayerLevelModel& level, const BaseProfileModel& mainPlayerProfile,
                          const BaseProfileModel& opponentProfile, MultiplayerLevelOverReason reason) override;
  void SendBasicGameplayTutorialCompletedEvent() override;
  void SendSelectionBoosterActionEvent(BoosterAnalyticsUserActionType actionType, bool isFirstBooster) override;
  void SendBoosterTypeSelectedEvent(const std::string& boosterType, bool isFirstBooster) override;
  void SendBoosterTypeRevertedEvent(const std::string& boosterType, bool isFirstBooster) override;

 private:
  AnalyticsParameters CommonParameters(const MultiplayerLevelModel& level);

  IAnalytics& _analytics;
  IAppsFlyerAnalytics& _appsFlyerAnalytics;
  IFirebaseAnalyticsAdapter& _firebaseAnalytics;
  IAdInfoService& _adInfoService;
  ITimeProviderSwitcher& _timeProvider;
  IAdTriggerHandlerRegistry& _adTriggerHandlerRegistry;
  IMultiplayerLevelProgressManager& _progress;
  IActiveLevelAnalytics& _activeLevelAnalytics;
  IUserProfile& _userProfile;
  ITournamentAnalyticsSender& _tournamentAnalytics;
};

}  // namespace game
