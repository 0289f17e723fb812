#pragma once

#include <string>

namespace game {

// The names under which analytics and ads know a booster.
struct BoosterUserProperties {
  // The user property that counts its uses.
  static std::string FormatTotalBoostersUsed(const std::string& boosterName) {
    return "total " + boosterName + " used";
  }
  // The placement of the ad that gives the player more of it.
  static std::string FormatBoostersPlacement(const std::string& boosterName) { return boosterName; }
};

}  // namespace game
