#pragma once

#include "engine/core/Event.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelTypeManager.h"

namespace game {

// The journey: knows which level the player is on, whatever the language.
class ILevelProgressManager : public virtual ILevelTypeManager {
 public:
  // The new current level.
  engine::Event<int> CurrentLevelChanged;
  // Language and number of completed levels, while there are levels left.
  engine::Event<std::string, int> LevelCompleted;

  virtual int CurrentLevel() = 0;
  virtual int CompletedLevels() const = 0;
  virtual bool IsStarLevelInProgress() = 0;
  virtual std::string GetCurrentJourneyLevelId() = 0;
};

}  // namespace game
