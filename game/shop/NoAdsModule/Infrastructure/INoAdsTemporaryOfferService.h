#pragma once

#include "game/shop/NoAdsModule/Infrastructure/NoAdsOfferType.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

// Sells days without ads; for a time, as a special offer, some more of them. While they last its state is Collected.
class INoAdsTemporaryOfferService : public IOfferService {
 public:
  // Special while the special offer runs.
  virtual ReactiveProperty<NoAdsOfferType>& OfferType() = 0;
  // Seconds, 0 where none runs.
  virtual ReactiveProperty<int64_t>& SpecialOfferTimeLeft() = 0;
  // Seconds without ads that are left of the bought ones.
  virtual ReactiveProperty<int64_t>& AdFreeTimeLeft() = 0;

  virtual std::string GetLocalizedStandardPrice() const = 0;
  virtual std::string GetLocalizedSpecialOfferPrice() const = 0;
  // What the offer sells at the moment.
  virtual Task<PurchaseResult> TryBuyNoAds(PurchasePlacement placement, CancellationToken token) = 0;
  virtual Task<PurchaseResult> TryBuyTemporaryBasicNoAds(PurchasePlacement placement, CancellationToken token) = 0;
  virtual Task<PurchaseResult> TryBuyTemporarySpecialOfferNoAds(PurchasePlacement placement,
                                                                CancellationToken token) = 0;
  // These ask the player where that is due, after or before an ad.
  virtual Task<NoAdsPurchaseProposalResult> TryShowAfterAdPopupAndWaitForResult(CancellationToken token) = 0;
  virtual Task<NoAdsPurchaseProposalResult> TryShowPreAdPopupAndWaitForResult(CancellationToken token) = 0;
  virtual Task<NoAdsPurchaseProposalResult> ShowPurchaseProposalPopup(PurchasePlacement placement,
                                                                      CancellationToken token) = 0;
  // Lets a special offer run for so many seconds from now, or ends it.
  virtual void SetSpecialOfferTime(int64_t specialOfferTime) = 0;

  // The days that the offer sells at the moment, and what each type adds: the special one its gift days.
  virtual int GetOfferTotalDays() = 0;
  virtual int GetOfferDays(NoAdsOfferType offerType) = 0;
};

}  // namespace game
