#pragma once

#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"

namespace game {

// Only a popup that may be closed has a close button.
struct ConnectionLostInternetPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("retryButton", retryButton).Optional("closeButton", closeButton);
  }

  Ref<engine::Button> retryButton, closeButton;
  static inline const ComponentClass<ConnectionLostInternetPopupView> registered;
};

// Stays until the player tries again and the internet is there; then it closes with true.
class ConnectionLostInternetPopupPresenter : public Popup<ConnectionLostInternetPopupView, bool> {
 public:
  ConnectionLostInternetPopupPresenter(PopupServices& services, IInternetConnectionChecker& internetConnectionChecker,
                                       IAnalytics& analytics, IConsentService& consentService,
                                       const char* prefab = "Popups/ConnectionLostPopup")
      : Popup(services, {prefab}),
        _internetConnectionChecker(internetConnectionChecker),
        _analytics(analytics),
        _consentService(consentService) {}

 protected:
  void Prepare(ConnectionLostInternetPopupView& view) override;

 private:
  static constexpr double kReconnectionDelaySeconds = 1;

  Task<> Retry(CancellationToken token);
  void SendAnalytics();

  IInternetConnectionChecker& _internetConnectionChecker;
  IAnalytics& _analytics;
  IConsentService& _consentService;
};

// The player may also give up; then it closes with false.
class ConnectionLostInternetClosablePopupPresenter final : public ConnectionLostInternetPopupPresenter {
 public:
  ConnectionLostInternetClosablePopupPresenter(PopupServices& services,
                                               IInternetConnectionChecker& internetConnectionChecker,
                                               IAnalytics& analytics, IConsentService& consentService)
      : ConnectionLostInternetPopupPresenter(services, internetConnectionChecker, analytics, consentService,
                                             "Popups/ConnectionLostClosablePopup") {}
};

}  // namespace game
