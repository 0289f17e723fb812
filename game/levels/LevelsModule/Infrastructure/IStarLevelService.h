#pragma once

#include <optional>

#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"

namespace game {

// The star levels that are offered along the journey.
class IStarLevelService {
 public:
  virtual ~IStarLevelService() = default;
  // Whether the player's language has star levels.
  virtual bool IsActive() const = 0;
  // The star level that is played instead of this journey level, if any.
  virtual std::optional<StarLevelModel> TryGetActiveStarLevel(int levelNumber, const std::string& languageCode) = 0;
  // The player does without it, for now.
  virtual void SkipStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) = 0;
};

}  // namespace game
