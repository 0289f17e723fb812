#pragma once

#include "engine/core/Event.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelTypeManager.h"
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"

namespace game {

// The journey: knows which level the player is on. The position is one for all languages; the level there is that of
// the current language.
class ILevelProgressManager : public virtual ILevelTypeManager {
 public:
  // The new current level.
  Event<int> CurrentLevelChanged;
  // Language and number of completed levels, while there are levels left.
  Event<std::string, int> LevelCompleted;

  // After the last level, the number of a known one. Reading it may begin their round anew.
  virtual int CurrentLevel() = 0;
  // Basic and hard levels of all languages.
  virtual int CompletedLevels() const = 0;
  virtual bool IsStarLevelInProgress() const = 0;
  virtual bool IsAllLevelsCompleted() const = 0;
  virtual int GetMaxGlobalJourneyLevelNumber() const = 0;

  // What is played at the current position or at another one: its active star level, else its journey level.
  virtual std::string GetCurrentJourneyLevelId() = 0;
  virtual JourneyLevelModel GetCurrentJourneyLevel() = 0;
  virtual JourneyLevelModel GetJourneyLevel(int levelNumber) = 0;
  // The road around the player, star levels included. After a won level it already shows the next star level.
  virtual std::vector<JourneyLevelModel> GetRelevantJourneyLevels(bool isLevelChanged) = 0;
  // The road after the current level.
  virtual std::vector<JourneyLevelModel> GetNextJourneyLevels(int amount, bool isLevelChanged) = 0;

  // Goes on with new levels where some have arrived after the last one.
  virtual void ValidateAndResetRandomMode() = 0;
  // For testers: in the current language, or for the whole journey.
  virtual void SetCompleteLevels(int level) = 0;
  virtual void SetTotalCompletedLevels(int level) = 0;
};

}  // namespace game
