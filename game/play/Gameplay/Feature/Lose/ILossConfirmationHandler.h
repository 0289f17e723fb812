#pragma once

#include "game/play/Gameplay/Feature/Lose/GameLosePopupView.h"

namespace game {

// Something that a restart would cost the player, and the warning of it.
class ILossConfirmationHandler {
 public:
  virtual ~ILossConfirmationHandler() = default;
  // Fills its part of the view, which outlives it.
  virtual void Initialize(GameLosePopupView& popupView) = 0;
  // Whether there is something to lose now.
  virtual bool RequestProgressLossConfirmation() = 0;
  virtual void ShowProgressLossConfirmation() = 0;
  // The player restarts, warned or not.
  virtual void ConfirmProgressLoss() {}
  // The player was warned, and saves the level.
  virtual void DeclineProgressLoss() {}
};

}  // namespace game
