#pragma once

#include "game/shop/NoAdsModule/Infrastructure/NoAdsOfferType.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

// Sells a game without ads, for good. Its state is Collected once that is bought.
class INoAdsOfferService : public IOfferService {
 public:
  virtual Task<PurchaseResult> TryBuyNoAdsOffer(PurchasePlacement placement, CancellationToken token) = 0;
  // Asks the player once, before an ad.
  virtual Task<NoAdsPurchaseProposalResult> TryShowPreAdPopupAndWaitForResult(CancellationToken token) = 0;
  virtual std::string GetLocalizedPrice() const = 0;
};

}  // namespace game
