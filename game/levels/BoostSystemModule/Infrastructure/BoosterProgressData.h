#pragma once

#include <vector>

#include "game/levels/BoostSystemModule/Infrastructure/BoosterTrackingInfo.h"

namespace game {

// How often the player has used each booster in levels.
struct BoosterProgressData {
  std::vector<BoosterTrackingInfo> boosterStats;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("boosterStats", boosterStats);
  }
};

}  // namespace game
