#pragma once

#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"

namespace game {

// Whether the player has played or declined the star level at the current position; nothing where none was met there.
inline std::optional<bool> IsCurrentStarLevelPassed(const IStarLevelService& starLevelService, int currentLevel,
                                                    bool isLevelChanged) {
  const auto star = starLevelService.TryGetStarLevel(currentLevel, isLevelChanged, false);
  const auto met = star ? starLevelService.TryGetStarLevelProgress(star->levelId) : std::nullopt;
  if (!met) return std::nullopt;
  return met->levelNumber == currentLevel && met->state != StarLevelState::NotStarted &&
         met->state != StarLevelState::Active;
}

}  // namespace game
