#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"
#include "game/shop/StoreModule/Infrastructure/PurchasePlacement.h"

namespace game {

// The button that sells a game without ads, in the store or the lobby.
class IBuyNoAdsOfferButtonPresenter : public IOfferPresenter {
 public:
  // Where its purchases are said to begin.
  virtual void SetPlacement(PurchasePlacement placement) = 0;
};

// The same for days without ads: the store's row, and the lobby's button.
class IBuyNoAdsTemporaryOfferStorePresenter : public IOfferPresenter {
 public:
  virtual void SetPlacement(PurchasePlacement placement) = 0;
};
class IBuyNoAdsTemporaryOfferButtonPresenter : public IOfferPresenter {};

}  // namespace game
