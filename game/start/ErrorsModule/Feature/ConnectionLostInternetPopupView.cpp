#include "game/start/ErrorsModule/Feature/ConnectionLostInternetPopupView.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<ConnectionLostInternetPopupView> registered;

void ConnectionLostInternetPopupView::Bind(engine::Fields& fields) {
  fields("retryButton", retryButton).Optional("closeButton", closeButton);
}

void ConnectionLostInternetPopupView::OnEnable() {
  _clicks.push_back(retryButton->Clicked.Subscribe([this] { RetryButtonClicked.Raise(); }));
  if (closeButton) _clicks.push_back(closeButton->Clicked.Subscribe([this] { CloseClicked.Raise(); }));
}

}  // namespace game
