#pragma once

#include "engine/core/Event.h"

namespace game {

// Tells when a new day begins by the game's clock in the player's time zone.
class INewDayObserver {
 public:
  virtual ~INewDayObserver() = default;
  Event<> NewDayStarted;
};

}  // namespace game
