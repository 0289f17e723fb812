#include "game/shop/StoreModule/Feature/StoreButtonPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

void StoreButtonPresenter::Initialize(StoreButtonView& view) {
  _view = view;
  ShowGift(_offerManager.GetOfferState(OfferNames::TimerGiftOffer));
  _subscriptions.push_back(
      _offerManager.OfferStateChanged.Subscribe([this](const std::string& offerName, OfferState state) {
        if (offerName == OfferNames::TimerGiftOffer) ShowGift(state);
      }));
  // In play nothing may change under the player's finger.
  const auto onAvailable = [this](bool isAvailable) {
    if (isAvailable && _view->Placement() == PurchasePlacement::LobbyStore) _view->Show();
  };
  _subscriptions.push_back(_storeService.Available().AddListener(onAvailable, false));
  _subscriptions.push_back(view.ButtonCLicked.Subscribe([this] {
    _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
    _storeService.OpenStore(_view->Placement());
  }));
  _storeService.Available().Value() ? view.Show() : view.Hide();
  view.LocalizationComponent().Localize(_l12);
}

void StoreButtonPresenter::ShowGift(OfferState state) {
  state == OfferState::Ready ? _view->ShowTimerGiftBadge() : _view->HideTimerGiftBadge();
}

}  // namespace game
