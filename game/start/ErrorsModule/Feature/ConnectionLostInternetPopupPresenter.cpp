#include "game/start/ErrorsModule/Feature/ConnectionLostInternetPopupPresenter.h"

#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"

namespace game {

using engine::Task;

Task<> ConnectionLostInternetPopupPresenter::BeforeSpawn() {
  _popupLifetimeCts.emplace();
  return engine::CompletedTask();
}

void ConnectionLostInternetPopupPresenter::AfterSpawn() {
  _feedback.Opened();
  _disposablesCollector.Track(AsDisposable());
  _retryClicked = PopupView()->RetryButtonClicked.Subscribe([this] { Retry(_popupLifetimeCts->get_token()).Forget(); });
  SendAnalytics();
}

Task<> ConnectionLostInternetPopupPresenter::BeforeClose() {
  CancelAndDispose(_popupLifetimeCts);
  return engine::CompletedTask();
}

Task<> ConnectionLostInternetPopupPresenter::AfterClose() {
  _disposablesCollector.Untrack(AsDisposable());
  return engine::CompletedTask();
}

Task<> ConnectionLostInternetPopupPresenter::Retry(engine::CancellationToken token) {
  if (token.stop_requested()) co_return;
  _feedback.Tapped();
  PopupView()->SetRetryButtonInteractability(false);
  const bool isConnected = co_await _internetConnectionChecker.CheckInternetConnectionAsync(token);
  co_await engine::Delay(kReconnectionDelaySeconds, token);
  if (!PopupView()) co_return;
  if (isConnected)
    Close(true);
  else
    PopupView()->SetRetryButtonInteractability(true);
}

void ConnectionLostInternetPopupPresenter::SendAnalytics() {
  if (!_consentService.IsInitialized()) return;
  AnalyticsParameters parameters{{"error message", GetRouteParameter<std::string>(NavigationParams::ErrorMessage)}};
  const std::string source = GetRouteParameter<std::string>(NavigationParams::Source);
  if (!source.empty()) parameters["source"] = source;
  _analytics.SendEvent("internet lost popup shown", parameters);
}

}  // namespace game
