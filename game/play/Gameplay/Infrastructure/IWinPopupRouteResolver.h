#pragma once

#include "game/base/NavigationModule/Infrastructure/Route.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// Knows which popup celebrates a won level.
class IWinPopupRouteResolver {
 public:
  virtual ~IWinPopupRouteResolver() = default;
  virtual const Route& Resolve(LevelType levelType) const = 0;
};

}  // namespace game
