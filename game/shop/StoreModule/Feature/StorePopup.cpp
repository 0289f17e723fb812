#include "game/shop/StoreModule/Feature/StorePopup.h"

#include "game/shop/NoAdsModule/Infrastructure/NoAdsButtonPresenters.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

Task<> StorePopupPresenter::BeforeSpawn() {
  _deferredPurchases.RequestBlockShowPurchaseResult();
  _holdsResultsBack = true;
  return CompletedTask();
}

void StorePopupPresenter::Prepare(StorePopupView& view) {
  ShowOffers();
  ShowItems();
  for (const auto& button : view.closeButtons) OnTap(button, [this] { Close(); });
  UntilClose(_storeService.SegmentChanged.Subscribe([this] { ShowItems(); }));
}

void StorePopupPresenter::ShowOffers() {
  ShowNoAdsOffer<IBuyNoAdsOfferButtonPresenter>(OfferNames::NoAdsOffer);
  ShowNoAdsOffer<IBuyNoAdsTemporaryOfferStorePresenter>(OfferNames::NoAdsTemporaryOffer);
  PopupView()->row->SetLast();
  if (_offerManager.GetOfferState(OfferNames::TimerGiftOffer) == OfferState::Inactive) return;
  if (const auto gift =
          _offerPresenters.CreateOfferPresenter(OfferNames::TimerGiftOffer, OfferPlacements::Store, PopupView()->row))
    _offers.push_back(gift);
}

template <class Presenter>
void StorePopupPresenter::ShowNoAdsOffer(const std::string& offerName) {
  if (_offerManager.GetOfferState(offerName) != OfferState::Active) return;
  const auto presenter =
      _offerPresenters.CreateOfferPresenter<Presenter>(offerName, OfferPlacements::Store, PopupView()->rowsContainer);
  if (!presenter) return;
  presenter->SetPlacement(Parameter(kPurchasePlacementParameter));
  _offers.push_back(presenter);
}

void StorePopupPresenter::ShowItems() {
  for (const Item& item : _items) item.view->DestroyView();
  _items.clear();
  for (const StoreItemPtr& item : _storeService.GetStoreItems(StoreItemType::Booster)) {
    const Ref<BaseStoreItemView> view = _itemViews.Create(*item, PopupView()->row);
    _items.push_back(
        {view, view->BuyButtonClicked.Subscribe([this, key = item->BundleKey](BaseStoreItemView&) { Buy(key); })});
  }
}

void StorePopupPresenter::Buy(const std::string& bundleKey) {
  PlayTap();
  _storeService.BuyProduct(bundleKey, Parameter(kPurchasePlacementParameter), _purchases.get_token()).Forget();
}

Task<> StorePopupPresenter::BeforeClose() {
  for (const auto& offer : std::exchange(_offers, {})) offer->Dispose();
  _items.clear();
  Services().feedback.Play(AudioSoundParams::StoreShelfClose, VibrationPattern::LightImpact);
  return Popup::BeforeClose();
}

Task<> StorePopupPresenter::OnClose() {
  if (std::exchange(_holdsResultsBack, false)) _deferredPurchases.RequestUnblockShowPurchaseResult();
  _purchases.request_stop();
  return Popup::OnClose();
}

}  // namespace game
