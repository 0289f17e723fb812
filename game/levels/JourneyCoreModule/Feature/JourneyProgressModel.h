#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

// Keeps nothing itself: all is in the player's profile.
class JourneyProgressModel final : public IJourneyProgressModel {
 public:
  JourneyProgressModel(IUserProfile& userProfile, IUserProfileSettings& userProfileSettings)
      : _userProfile(userProfile), _userProfileSettings(userProfileSettings) {}

  bool IsLevelInProgress() const override { return GetLevelProgressData().IsLevelInProgress(); }
  bool IsPaidLevelInProgress() const override { return GetLevelProgressData().IsPaidLevelInProgress(); }
  bool IsRandomMode() const override { return Data().isRandomModeActive; }
  void SetRandomMode(bool isActive) override;
  const LevelProgressData& GetLevelProgressData() const override { return _userProfile.Get<LevelProgressData>(); }
  void SaveLevelProgressData(LevelProgressData level) override { _userProfile.Set(std::move(level)); }
  void ResetLevelProgress() override { _userProfile.Set(LevelProgressData()); }

  int GetCompletedLevelsByLanguage(const std::string& languageCode) const override {
    return Of(languageCode).NumberOfCompletedMainLevels();
  }
  int GetCurrentLevelAttempts(const std::string& languageCode) const override {
    return Of(languageCode).numberOfActiveLevelAttempts;
  }
  void IncreaseActiveLevelAttempts(const std::string& languageCode) override;
  void CompleteBasicLevelByLanguageCode(const std::string& languageCode, int revealedLettersAmount) override;
  void CompleteHardLevelByLanguageCode(const std::string& languageCode, int revealedLettersAmount) override;
  void CompleteStarLevelByLanguageCode(const std::string& languageCode, int levelNumber,
                                       int revealedLettersAmount) override;
  int GetCompletedRandomLevelsByLanguage(const std::string& languageCode) const override {
    return Of(languageCode).numberOfCompletedRandomLevels;
  }
  void CompleteRandomLevelByLanguageCode(const std::string& languageCode) override;
  void ResetRandomLevelsByLanguageCode(const std::string& languageCode) override;
  void SetCompleteLevelsByLanguageCode(const std::string& languageCode, int completeLevels) override;
  void SetTotalCompleteLevels(int completeLevels) override;

  int GetTotalLevelsCompleted() const override { return Total(&JourneyProgress::NumberOfCompletedLevels); }
  int GetTotalMainLevelsCompleted() const override { return Total(&JourneyProgress::NumberOfCompletedMainLevels); }
  int GetTotalLevelsAttempts() const override { return Total(&JourneyProgress::numberOfLevelAttempts); }

  int GetCompletedStarLevels(const std::string& languageCode) const override {
    return Of(languageCode).NumberOfCompletedStarLevels();
  }
  void ActivateStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) override;
  void SkipStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) override;
  void RejectStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) override;

 private:
  const JourneyData& Data() const { return _userProfile.Get<JourneyData>(); }
  const JourneyProgress& Of(const std::string& languageCode) const {
    return Data().GetProgressByLanguage(languageCode);
  }
  template <class Count>
  int Total(Count count) const {
    int total = 0;
    for (const auto& [language, progress] : Data().journeyProgressByLanguages) total += std::invoke(count, progress);
    return total;
  }
  // Stores what the change makes of one language, which may be new.
  template <class Change>
  void ChangeProgress(const std::string& languageCode, Change change);
  // The first time a star level is met it takes that state; later it can only be rejected.
  void Decline(int levelNumber, const std::string& levelId, const std::string& languageCode, StarLevelState state);

  IUserProfile& _userProfile;
  IUserProfileSettings& _userProfileSettings;
};

}  // namespace game
