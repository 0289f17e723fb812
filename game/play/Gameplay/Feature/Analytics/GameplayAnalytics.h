#pragma once

#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventAnalytics.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyAnalytics.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelAnalyticsModifierRegistry.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"
#include "game/play/Gameplay/Infrastructure/IGameplayAnalytics.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdInfoService.h"

namespace game {

class GameplayAnalytics final : public IGameplayAnalytics {
 public:
  GameplayAnalytics(IAnalytics& analytics, IAdTriggerHandlerRegistry& adTriggerHandlerRegistry,
                    IAdInfoService& adInfoService, ITimeManagementService& timeManagementService,
                    IFirebaseAnalyticsAdapter& firebaseAnalytics, IAppsFlyerAnalytics& appsFlyerAnalytics,
                    IActiveLevelAnalytics& activeLevelAnalytics, ILevelManager& levelManager,
                    ILevelProgressManager& levelProgressManager, ILevelAnalyticsModifierRegistry& modifiers,
                    IHolidayStoryEventService& holidayEvent, IHolidayStoryEventAnalytics& holidayAnalytics,
                    IJourneyAnalytics& journeyAnalytics, IUserProfile& userProfile,
                    ITournamentAnalyticsSender& tournamentAnalytics)
      : _analytics(analytics),
        _adTriggerHandlerRegistry(adTriggerHandlerRegistry),
        _adInfoService(adInfoService),
        _timeManagementService(timeManagementService),
        _firebaseAnalytics(firebaseAnalytics),
        _appsFlyerAnalytics(appsFlyerAnalytics),
        _activeLevelAnalytics(activeLevelAnalytics),
        _levelManager(levelManager),
        _levelProgressManager(levelProgressManager),
        _modifiers(modifiers),
        _holidayEvent(holidayEvent),
        _holidayAnalytics(holidayAnalytics),
        _journeyAnalytics(journeyAnalytics),
        _userProfile(userProfile),
        _tournamentAnalytics(tournamentAnalytics) {}

  void SendLevelStartEvent(const LevelModel& level) override;
  void SendLevelContinuedEvent(const LevelModel& level) override;
  void SendLevelOverEvent(const LevelModel& level, LevelOverReason reason) override;
  void SendLevelSkipEvent(const LevelModel& level) override;
  void SendPreFailPopupActionEvent(const LevelModel& level, FailPopupActionResult result) override;
  void SendPreFailPopupShownEvent(const LevelModel& level) override;
  void SendBasicGameplayTutorialCompletedEvent() override;
  void SendPausePopupShownEvent() override;

 private:
  AnalyticsParameters CommonParameters(const LevelModel& level);
  // Of a level that begins or goes on.
  AnalyticsParameters EntryParameters(const LevelModel& level);
  AnalyticsParameters PreFailParameters(const LevelModel& level);
  void AddStageParameters(AnalyticsParameters& parameters, const LevelModel& level) const;
  void CountSolvedLetters(const LevelModel& level);
  int64_t PlaytimeInLevel(const LevelModel& level);
  bool CanInterstitialFollow(const LevelModel& level, LevelOverReason reason) const;

  IAnalytics& _analytics;
  IAdTriggerHandlerRegistry& _adTriggerHandlerRegistry;
  IAdInfoService& _adInfoService;
  ITimeManagementService& _timeManagementService;
  IFirebaseAnalyticsAdapter& _firebaseAnalytics;
  IAppsFlyerAnalytics& _appsFlyerAnalytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
  ILevelManager& _levelManager;
  ILevelProgressManager& _levelProgressManager;
  ILevelAnalyticsModifierRegistry& _modifiers;
  IHolidayStoryEventService& _holidayEvent;
  IHolidayStoryEventAnalytics& _holidayAnalytics;
  IJourneyAnalytics& _journeyAnalytics;
  IUserProfile& _userProfile;
  ITournamentAnalyticsSender& _tournamentAnalytics;
};

}  // namespace game
