#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

namespace game {

enum class NoAdsOfferType { Standard = 0, Special = 1 };

// What the player answered to the offer of a game without ads.
enum class NoAdsPurchaseProposalResult {
  Purchased = 0,
  Cancelled = 1,  // goes on without buying
  Skipped = 2     // was not asked
};

inline constexpr RouteParameter<NoAdsOfferType> kNoAdsOfferTypeParameter{"NoAdsOfferType"};

}  // namespace game
