#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// An event whose items lie on the letters of ordinary levels.
class ILevelCollectiblesService {
 public:
  virtual ~ILevelCollectiblesService() = default;
  virtual bool CanShowCollectibles() const = 0;
  virtual int ItemsOnLevel(LevelType levelType) const = 0;
};

}  // namespace game
