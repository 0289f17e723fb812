#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenterFactory.h"
#include "game/shop/StoreModule/Feature/StoreItemViewFactory.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

struct StorePopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("closeButtons", closeButtons)("rowsContainer", rowsContainer)("row", row);
  }

  std::vector<Ref<engine::Button>> closeButtons;
  Ref<SceneObject> rowsContainer;  // holds offers, and below them the row
  Ref<SceneObject> row;
  static inline const ComponentClass<StorePopupView> registered;
};

// The store's shelf: a game without ads, the free gift, and the packs that can be bought.
class StorePopupPresenter final : public Popup<StorePopupView> {
 public:
  StorePopupPresenter(PopupServices& services, IStoreService& storeService, StoreItemViewFactory& itemViews,
                      IOfferPresenterFactory& offerPresenters, IOfferManager& offerManager,
                      IDeferredPurchasesService& deferredPurchases)
      : Popup(services, PopupStyle{"Popups/StorePopup", AudioSoundParams::StoreOpen}.IgnoringFirstTaps()),
        _storeService(storeService),
        _itemViews(itemViews),
        _offerPresenters(offerPresenters),
        _offerManager(offerManager),
        _deferredPurchases(deferredPurchases) {}

 protected:
  Task<> BeforeSpawn() override;
  void Prepare(StorePopupView& view) override;
  Task<> BeforeClose() override;
  Task<> OnClose() override;

 private:
  void ShowOffers();
  // A card above all packs, where the offer runs.
  template <class Presenter>
  void ShowNoAdsOffer(const std::string& offerName);
  void ShowItems();
  void Buy(const std::string& bundleKey);

  IStoreService& _storeService;
  StoreItemViewFactory& _itemViews;
  IOfferPresenterFactory& _offerPresenters;
  IOfferManager& _offerManager;
  IDeferredPurchasesService& _deferredPurchases;

  struct Item {
    Ref<BaseStoreItemView> view;
    Subscription bought;
  };
  std::vector<Item> _items;
  std::vector<std::shared_ptr<IOfferPresenter>> _offers;
  CancellationTokenSource _purchases;
  bool _holdsResultsBack = false;
};

}  // namespace game
