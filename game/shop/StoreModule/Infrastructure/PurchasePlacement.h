#pragma once

#include <string>

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

namespace game {

// Where the player opened the store or began a purchase.
enum class PurchasePlacement {
  LobbyStore = 0,
  LevelStore = 1,
  LobbyButton = 2,
  PreAdPopup = 3,
  AfterAdPopup = 4,
  HolidayOfferPopup = 5
};

inline constexpr RouteParameter<PurchasePlacement> kPurchasePlacementParameter{"PurchasePlacement"};

struct PurchasePlacementExtensions {
  static std::string ToAnalyticsValue(PurchasePlacement placement) {
    static constexpr const char* kNames[] = {"lobby shop", "level shop", "lobby button", "pread popup",
                                             "afterad popup"};
    const auto index = static_cast<size_t>(placement);
    return index < std::size(kNames) ? kNames[index] : "unknown";
  }
};

}  // namespace game
