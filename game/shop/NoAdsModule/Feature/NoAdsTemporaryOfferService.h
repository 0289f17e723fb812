#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/player/UserProfile/Infrastructure/NoAdsTemporaryOfferData.h"
#include "game/shop/NoAdsModule/Feature/AdFreePlay.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

// What the configuration says of the offer.
struct NoAdsTemporaryOfferModel : OfferModel {
  std::string noAdsBundleKey;       // always on sale
  std::string noAdsOfferBundleKey;  // more days, while the special offer runs
  bool showProposalBeforeFirstInter = false;
  bool showProposalAfterFirstInter = false;
  int showProposalAfterInterLevelInterval = 0;  // journey levels between two proposals; 0 makes none
  bool showProposalAfterExpirationBeforeInter = false;
  int offerAvailableDays = 0;  // so long the special offer runs; 0 never lets it

  template <class Fields>
  void Describe(Fields& fields) {
    fields("noAdsBundleKey", noAdsBundleKey)("noAdsOfferBundleKey", noAdsOfferBundleKey);
    fields("showProposalBeforeFirstInter", showProposalBeforeFirstInter);
    fields("showProposalAfterFirstInter", showProposalAfterFirstInter);
    fields("showProposalAfterInterLevelInterval", showProposalAfterInterLevelInterval);
    fields("showProposalAfterExpirationBeforeInter", showProposalAfterExpirationBeforeInter);
    fields("offerAvailableDays", offerAvailableDays);
  }
};

struct NoAdsTemporaryOfferDataService final : BaseOfferDataService<NoAdsTemporaryOfferModel> {
  NoAdsTemporaryOfferDataService() : BaseOfferDataService(OfferNames::NoAdsTemporaryOffer) {}
};

class NoAdsTemporaryOfferService final : public BaseOfferService<NoAdsTemporaryOfferModel, INoAdsTemporaryOfferService>,
                                         public engine::IDisposable {
 public:
  NoAdsTemporaryOfferService(ILevelProgressManager& levelProgressManager, IStoreService& storeService,
                             ITimeProviderSwitcher& clock, IUserProfile& userProfile, INavigation& navigation,
                             AdFreePlay& adFreePlay)
      : BaseOfferService(OfferNames::NoAdsTemporaryOffer, levelProgressManager),
        _storeService(storeService),
        _clock(clock),
        _userProfile(userProfile),
        _navigation(navigation),
        _adFreePlay(adFreePlay) {}

  ReactiveProperty<NoAdsOfferType>& OfferType() override { return _offerType; }
  ReactiveProperty<int64_t>& SpecialOfferTimeLeft() override { return _specialOfferTimeLeft; }
  ReactiveProperty<int64_t>& AdFreeTimeLeft() override { return _adFreePlay.TimeLeft(); }

  std::string GetLocalizedStandardPrice() const override { return PriceOf(_settings.noAdsBundleKey); }
  std::string GetLocalizedSpecialOfferPrice() const override { return PriceOf(_settings.noAdsOfferBundleKey); }
  Task<PurchaseResult> TryBuyNoAds(PurchasePlacement placement, CancellationToken token) override;
  Task<PurchaseResult> TryBuyTemporaryBasicNoAds(PurchasePlacement placement, CancellationToken token) override {
    return _storeService.BuyProduct(_settings.noAdsBundleKey, placement, std::move(token));
  }
  Task<PurchaseResult> TryBuyTemporarySpecialOfferNoAds(PurchasePlacement placement, CancellationToken token) override {
    return _storeService.BuyProduct(_settings.noAdsOfferBundleKey, placement, std::move(token));
  }
  Task<NoAdsPurchaseProposalResult> TryShowAfterAdPopupAndWaitForResult(CancellationToken token) override;
  Task<NoAdsPurchaseProposalResult> TryShowPreAdPopupAndWaitForResult(CancellationToken token) override;
  Task<NoAdsPurchaseProposalResult> ShowPurchaseProposalPopup(PurchasePlacement placement,
                                                              CancellationToken token) override;
  void SetSpecialOfferTime(int64_t specialOfferTime) override;
  int GetOfferTotalDays() override;
  int GetOfferDays(NoAdsOfferType offerType) override;
  void Dispose() override { _disposed.request_stop(); }

 protected:
  void InitializeService() override;
  void Initialize() override;
  bool IsOfferAvailable() override;

 private:
  using Data = NoAdsTemporaryOfferData;

  const Data& Saved() const { return _userProfile.Get<Data>(); }
  std::string PriceOf(const std::string& bundleKey) const;
  int DaysOf(const std::string& bundleKey) const;
  bool IsSpecialOfferAvailable() const;
  // The ad-free days are over: they come once more at a special price.
  void BeginSpecialOfferAfterDays();
  Task<> RunSpecialOffer();

  IStoreService& _storeService;
  ITimeProviderSwitcher& _clock;
  IUserProfile& _userProfile;
  INavigation& _navigation;
  AdFreePlay& _adFreePlay;

  NoAdsTemporaryOfferModel _settings;  // empty where the configuration has no such offer
  ReactiveProperty<NoAdsOfferType> _offerType{NoAdsOfferType::Standard};
  ReactiveProperty<int64_t> _specialOfferTimeLeft;
  bool _isSpecialOfferRunning = false;
  std::vector<Subscription> _subscriptions;
  CancellationTokenSource _disposed;
};

}  // namespace game
