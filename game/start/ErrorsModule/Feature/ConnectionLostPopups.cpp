#include "game/start/ErrorsModule/Feature/ConnectionLostPopups.h"

#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"

namespace game {

void ConnectionLostInternetPopupPresenter::Prepare(ConnectionLostInternetPopupView& view) {
  OnTap(view.retryButton, [this] { Retry(OpenToken()).Forget(); });
  if (view.closeButton) OnTap(view.closeButton, [this] { Close(false); });
  SendAnalytics();
}

Task<> ConnectionLostInternetPopupPresenter::Retry(CancellationToken token) {
  PopupView()->retryButton->SetInteractable(false);
  const bool isConnected = co_await _internetConnectionChecker.CheckInternetConnectionAsync(token);
  co_await engine::Delay(kReconnectionDelaySeconds, token);
  if (isConnected) co_return Close(true);
  PopupView()->retryButton->SetInteractable(true);
}

void ConnectionLostInternetPopupPresenter::SendAnalytics() {
  if (!_consentService.IsInitialized()) return;
  AnalyticsParameters parameters{{"error message", Parameter(NavigationParams::ErrorMessage)}};
  const std::string source = Parameter(NavigationParams::Source);
  if (!source.empty()) parameters["source"] = source;
  _analytics.SendEvent("internet lost popup shown", parameters);
}

}  // namespace game
