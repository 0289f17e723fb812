/*
 * Serves the journey through three interfaces. Journey holds the logic and keeps its whole state
 * in the user profile, LevelManager takes calls by level type and passes them to the one journey,
 * and JourneyProgressModel only counts completed levels. All of them hold references, so the
 * profile and the services must outlive them.
 */
#pragma once

#include "game/base/LogServiceModule/Infrastructure/ILogService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game::stand_ins {

// Reads the profile at each call, so the count needs no refresh. It sums NumberOfCompletedLevels,
// where Journey sums NumberOfCompletedMainLevels, so the two totals may differ.
struct JourneyProgressModel final : IJourneyProgressModel {
  explicit JourneyProgressModel(IUserProfile& userProfile) : userProfile(userProfile) {}
  int GetTotalLevelsCompleted() const override;
  IUserProfile& userProfile;
};

// The journey without star levels and rewards: one level after another, and again from the first when all are won.
class Journey final : public ILevelProgressManager {
 public:
  Journey(IUserProfile& userProfile, ILevelService& levelService, ILevelDataConverter& levelDataConverter,
          IUserProfileSettings& userProfileSettings, ILogService& logService)
      : _userProfile(userProfile),
        _levelService(levelService),
        _levelDataConverter(levelDataConverter),
        _userProfileSettings(userProfileSettings),
        _logService(logService) {}

  bool IsLevelInProgress() const override { return SavedLevel().IsLevelInProgress(); }
  int CurrentLevelAttempts() const override { return Progress().numberOfActiveLevelAttempts; }
  // Both attempt counts are those of the current language, while TotalLevelsCompleted adds up all
  // languages.
  int TotalLevelsAttempts() const override { return Progress().numberOfLevelAttempts; }
  int TotalLevelsCompleted() const override { return CompletedLevels(); }
  bool IsRandomModeActive() const override { return false; }
  TimeControllerType ActiveLevelTimeController() const override { return TimeControllerType::ActiveLevelGameplay; }
  AdPlacementTrigger LevelCompleteAdPlacementTrigger() const override { return AdPlacementTrigger::LevelComplete; }
  // Goes by the order of the enum: a new type declared before Star would count as supported too.
  bool IsSupportedLevelType(LevelType levelType) const override { return levelType <= LevelType::Star; }

  // Also counts an attempt and saves the new level. Level numbers that the service refuses are
  // passed over, so the progress can change by more than the attempt.
  std::shared_ptr<LevelModel> CreateCurrentLevel(bool paidEntry) override;
  void SaveLevel(const LevelModel& level) override;
  void RestartLevel() override;
  void ResetLevel() override;
  void CompleteLevel(int revealedLettersAmount) override;
  // Builds the model anew from the save at each call, and counts no attempt.
  std::shared_ptr<LevelModel> LoadCurrentLevel() override { return _levelDataConverter.ConvertToModel(SavedLevel()); }
  // Drops only the saved level. The progress stays, so the same level number comes up again.
  void RejectLevel() override { ResetLevel(); }

  // Sets the completed levels of all languages against the number of levels in the current one: 12
  // completed give level 3 where there are 10 levels, and level 5 where there are 8.
  int CurrentLevel() override;
  int CompletedLevels() const override;
  bool IsStarLevelInProgress() override { return false; }
  std::string GetCurrentJourneyLevelId() override { return SavedLevel().levelId; }

 private:
  // To change the data, work on a copy and hand it back with Set, as SaveLevel does.
  const LevelProgressData& SavedLevel() const { return _userProfile.Get<LevelProgressData>(); }
  // In the current language.
  game::JourneyProgress Progress() const;
  // The function must not keep the reference it gets: it points into a local copy that is moved
  // away afterwards.
  void ChangeProgress(const std::function<void(game::JourneyProgress&)>& change);

  IUserProfile& _userProfile;
  ILevelService& _levelService;
  ILevelDataConverter& _levelDataConverter;
  IUserProfileSettings& _userProfileSettings;
  ILogService& _logService;
};

// Hands the levels of every type to the journey.
class LevelManager : public ILevelManager {
 public:
  explicit LevelManager(ILevelProgressManager& journey) : _journey(journey) {}

  int TotalLevelsCompleted() const override { return _journey.TotalLevelsCompleted(); }
  // Here and below the type is left out, since the journey has one saved level and gives the same
  // answer for each type.
  bool IsLevelInProgress(LevelType) const override { return _journey.IsLevelInProgress(); }
  int GetCurrentLevelAttempts(LevelType) const override { return _journey.CurrentLevelAttempts(); }
  bool IsRandomModeActive(LevelType) const override { return _journey.IsRandomModeActive(); }
  int GetTotalCompletedLevels(LevelType) const override { return _journey.TotalLevelsCompleted(); }
  TimeControllerType GetActiveLevelTimeController(LevelType) const override {
    return _journey.ActiveLevelTimeController();
  }
  AdPlacementTrigger GetLevelCompleteAdPlacementTrigger(LevelType) const override {
    return _journey.LevelCompleteAdPlacementTrigger();
  }
  std::shared_ptr<LevelModel> CreateLevelByType(LevelType, bool paidEntry) override {
    return _journey.CreateCurrentLevel(paidEntry);
  }
  std::shared_ptr<LevelModel> LoadCurrentLevel(LevelType) override { return _journey.LoadCurrentLevel(); }
  void SaveLevel(const LevelModel& level) override { _journey.SaveLevel(level); }
  void RestartLevel(LevelType) override { _journey.RestartLevel(); }
  void RejectLevel(LevelType) override { _journey.RejectLevel(); }
  // With a single saved level, rejecting that one rejects all.
  void RejectAllLevels() override { _journey.RejectLevel(); }
  void CompleteLevel(LevelType levelType, int lettersCount) override {
    // The journey goes first, so listeners of the event below find the level already completed.
    // The type serves that event only: Journey judges by its own save whether the level was hard.
    _journey.CompleteLevel(lettersCount);
    LevelCompleted.Raise(levelType);
  }

 private:
  ILevelProgressManager& _journey;
};

}  // namespace game::stand_ins
