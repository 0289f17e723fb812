#pragma once

#include "game/LevelsModule/Infrastructure/LevelType.h"
#include "game/NavigationModule/Infrastructure/Route.h"

namespace game {

// Knows which popup celebrates a won level.
class IWinPopupRouteResolver {
 public:
  virtual ~IWinPopupRouteResolver() = default;
  virtual const Route& Resolve(LevelType levelType) const = 0;
};

}  // namespace game
