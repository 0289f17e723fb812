#include "game/duels/MultiplayerGameplay/Feature/Screen/DuelEarlyTerminationPopup.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/shop/AdMediatorModule/Infrastructure/InterstitialBreak.h"

namespace game {

void DuelEarlyTerminationPopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("continueButton", continueButton);
}

void DuelEarlyTerminationPopupPresenter::Prepare(DuelEarlyTerminationPopupView& view) {
  OnTap(view.continueButton, [this] { ProcessBackToLobby().Forget(); });
}

Task<> DuelEarlyTerminationPopupPresenter::ProcessBackToLobby() {
  std::exchange(_ad, {}).request_stop();
  co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::MultiplayerPauseToLobby, _ad.get_token());
  co_await _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene);
}

Task<> DuelEarlyTerminationPopupPresenter::BeforeClose() {
  CancellationTokenSource(_ad).request_stop();
  return Popup::BeforeClose();
}

}  // namespace game
