#pragma once

#include "game/base/LogServiceModule/Infrastructure/ILogService.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarController.h"
#include "game/events/DailyChallengeModule/Feature/DailyChallengeAnalytics.h"
#include "game/events/DailyChallengeModule/Infrastructure/DailyChallengeLevelProgressData.h"
#include "game/events/DailyChallengeModule/Infrastructure/DailyChallengeOfferData.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeLevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

// A daily level bears the number of the journey's current one.
class DailyChallengeLevelManager final : public IDailyChallengeLevelManager {
 public:
  DailyChallengeLevelManager(ILevelDataConverter& levelDataConverter, ILevelService& levelService,
                             LevelLocalizationProvider& levelLocalizationProvider,
                             ILevelProgressManager& levelProgressManager,
                             IDailyChallengeOfferDataService& offerDataService, IUserProfile& userProfile,
                             IUserProfileSettings& userProfileSettings,
                             DailyChallengeCalendarController& calendarController, DailyChallengeAnalytics& analytics,
                             ILogService& logService)
      : _levelDataConverter(levelDataConverter),
        _levelService(levelService),
        _levelLocalizationProvider(levelLocalizationProvider),
        _levelProgressManager(levelProgressManager),
        _offerDataService(offerDataService),
        _userProfile(userProfile),
        _userProfileSettings(userProfileSettings),
        _calendarController(calendarController),
        _analytics(analytics),
        _logService(logService) {}

  bool IsLevelInProgress() const override { return InPlay().IsLevelInProgress(); }
  int CurrentLevelAttempts() const override { return InPlay().levelAttempts; }
  int TotalLevelsAttempts() const override { return Totals().totalLevelsAttempts; }
  int TotalLevelsCompleted() const override { return Totals().totalLevelsCompleted; }
  bool IsRandomModeActive() const override { return false; }
  TimeControllerType ActiveLevelTimeController() const override {
    return TimeControllerType::ActiveDailyChallengeLevelGameplay;
  }
  AdPlacementTrigger LevelCompleteAdPlacementTrigger() const override {
    return AdPlacementTrigger::DailyChallengeLevelComplete;
  }
  bool IsSupportedLevelType(LevelType levelType) const override { return levelType == LevelType::DailyChallenge; }

  std::shared_ptr<LevelModel> CreateCurrentLevel(bool paidEntry) override;
  void SaveLevel(const LevelModel& level) override;
  void RestartLevel() override;
  void ResetLevel() override;
  void CompleteLevel(int revealedLettersAmount) override;
  std::shared_ptr<LevelModel> LoadCurrentLevel() override;
  void RejectLevel() override { _userProfile.Set(DailyChallengeLevelProgressData()); }

 private:
  const DailyChallengeLevelProgressData& InPlay() const { return _userProfile.Get<DailyChallengeLevelProgressData>(); }
  const DailyChallengeOfferData& Totals() const { return _userProfile.Get<DailyChallengeOfferData>(); }
  // Throws std::invalid_argument where it can't be built.
  std::shared_ptr<LevelModel> Build(const std::string& language, int levelIndex, bool paidEntry);
  void CountAttempt();

  ILevelDataConverter& _levelDataConverter;
  ILevelService& _levelService;
  LevelLocalizationProvider& _levelLocalizationProvider;
  ILevelProgressManager& _levelProgressManager;
  IDailyChallengeOfferDataService& _offerDataService;
  IUserProfile& _userProfile;
  IUserProfileSettings& _userProfileSettings;
  DailyChallengeCalendarController& _calendarController;
  DailyChallengeAnalytics& _analytics;
  ILogService& _logService;
};

}  // namespace game
