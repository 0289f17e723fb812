#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/player/UserProfile/Infrastructure/NoAdsOfferData.h"
#include "game/shop/NoAdsModule/Feature/AdFreePlay.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

struct NoAdsOfferModel : OfferModel {
  std::string noAdsBundleKey;
  bool preAdPopupEnable = false;
  bool preAdPopupShown = false;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("noAdsBundleKey", noAdsBundleKey)("preAdPopupEnable", preAdPopupEnable);
  }
};

class NoAdsOfferDataService final : public BaseOfferDataService<NoAdsOfferModel> {
 public:
  explicit NoAdsOfferDataService(IUserProfile& userProfile)
      : BaseOfferDataService(OfferNames::NoAdsOffer), _userProfile(userProfile) {}

 protected:
  std::shared_ptr<NoAdsOfferModel> CreateModel(const content::OffersItem& offersItem) override {
    auto model = BaseOfferDataService::CreateModel(offersItem);
    model->preAdPopupShown = _userProfile.Get<NoAdsOfferData>().preAdPopupShown;
    return model;
  }
  void SaveModel(const NoAdsOfferModel& model) override { _userProfile.Set(NoAdsOfferData{model.preAdPopupShown}); }

 private:
  IUserProfile& _userProfile;
};

class NoAdsOfferService final : public BaseOfferService<NoAdsOfferModel, INoAdsOfferService> {
 public:
  NoAdsOfferService(ILevelProgressManager& levelProgressManager, IStoreService& storeService, INavigation& navigation,
                    NoAdsOfferDataService& dataService, AdFreePlay& adFreePlay)
      : BaseOfferService(OfferNames::NoAdsOffer, levelProgressManager),
        _storeService(storeService),
        _navigation(navigation),
        _dataService(dataService),
        _adFreePlay(adFreePlay) {}

  Task<PurchaseResult> TryBuyNoAdsOffer(PurchasePlacement placement, CancellationToken token) override {
    return _storeService.BuyProduct(Model().noAdsBundleKey, placement, std::move(token));
  }
  Task<NoAdsPurchaseProposalResult> TryShowPreAdPopupAndWaitForResult(CancellationToken token) override;
  std::string GetLocalizedPrice() const override;

 protected:
  void InitializeService() override;
  void Initialize() override;
  bool IsOfferAvailable() override;

 private:
  IStoreService& _storeService;
  INavigation& _navigation;
  NoAdsOfferDataService& _dataService;
  AdFreePlay& _adFreePlay;
  std::string _bundleKey;
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
