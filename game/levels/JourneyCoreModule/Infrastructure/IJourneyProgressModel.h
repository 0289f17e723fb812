#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelProgressData.h"

namespace game {

// What the player has done in the journey, counted for each language, and the journey level in progress. Only the
// journey itself changes it.
class IJourneyProgressModel {
 public:
  virtual ~IJourneyProgressModel() = default;

  virtual bool IsLevelInProgress() const = 0;
  virtual bool IsPaidLevelInProgress() const = 0;
  // All levels are won, and known ones are played again.
  virtual bool IsRandomMode() const = 0;
  virtual void SetRandomMode(bool isActive) = 0;

  virtual const LevelProgressData& GetLevelProgressData() const = 0;
  virtual void SaveLevelProgressData(LevelProgressData level) = 0;
  // No level is in progress any more.
  virtual void ResetLevelProgress() = 0;

  // Basic and hard levels.
  virtual int GetCompletedLevelsByLanguage(const std::string& languageCode) const = 0;
  virtual int GetCurrentLevelAttempts(const std::string& languageCode) const = 0;
  virtual void IncreaseActiveLevelAttempts(const std::string& languageCode) = 0;
  virtual void CompleteBasicLevelByLanguageCode(const std::string& languageCode, int revealedLettersAmount) = 0;
  virtual void CompleteHardLevelByLanguageCode(const std::string& languageCode, int revealedLettersAmount) = 0;
  // The active star level at that journey level.
  virtual void CompleteStarLevelByLanguageCode(const std::string& languageCode, int levelNumber,
                                               int revealedLettersAmount) = 0;
  // Since the last reset; the total goes on.
  virtual int GetCompletedRandomLevelsByLanguage(const std::string& languageCode) const = 0;
  virtual void CompleteRandomLevelByLanguageCode(const std::string& languageCode) = 0;
  virtual void ResetRandomLevelsByLanguageCode(const std::string& languageCode) = 0;

  // Testers jump along the journey: in one language, or in all together.
  virtual void SetCompleteLevelsByLanguageCode(const std::string& languageCode, int completeLevels) = 0;
  virtual void SetTotalCompleteLevels(int completeLevels) = 0;

  // Over all languages: levels of every kind, basic and hard ones, and attempts.
  virtual int GetTotalLevelsCompleted() const = 0;
  virtual int GetTotalMainLevelsCompleted() const = 0;
  virtual int GetTotalLevelsAttempts() const = 0;

  virtual int GetCompletedStarLevels(const std::string& languageCode) const = 0;
  virtual void ActivateStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) = 0;
  // A star level that was met before is rejected instead.
  virtual void SkipStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) = 0;
  virtual void RejectStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) = 0;
};

}  // namespace game
