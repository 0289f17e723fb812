#pragma once

#include "game/shop/StoreModule/Infrastructure/PurchasePlacement.h"

namespace game {

// The button that sells a game without ads.
class IBuyNoAdsOfferButtonPresenter {
 public:
  virtual ~IBuyNoAdsOfferButtonPresenter() = default;
  // Where its purchases are said to begin.
  virtual void SetPlacement(PurchasePlacement placement) = 0;
};

}  // namespace game
