#pragma once

#include "game/play/Gameplay/Infrastructure/IWinPopupRouteResolver.h"

namespace game {

class WinPopupRouteResolver final : public IWinPopupRouteResolver {
 public:
  const Route& Resolve(LevelType levelType) const override;
};

}  // namespace game
