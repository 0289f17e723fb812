#pragma once

#include "game/play/TutorialModule/Infrastructure/TutorialType.h"

namespace game {

// Knows which tutorials are due.
class ITutorialManager {
 public:
  virtual ~ITutorialManager() = default;
  // False once the player has been through it, and while its own condition does not hold.
  virtual bool IsTutorialActive(TutorialType tutorialType) = 0;
};

}  // namespace game
