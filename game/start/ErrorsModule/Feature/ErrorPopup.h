#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"

namespace game {

struct ErrorPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("closeButton", closeButton)("supportButton", supportButton);
  }

  Ref<engine::Button> closeButton, supportButton;
  static inline const ComponentClass<ErrorPopupView> registered;
};

// Says that something failed, and offers to write to the support team.
class ErrorPopupPresenter final : public Popup<ErrorPopupView> {
 public:
  ErrorPopupPresenter(PopupServices& services, IAnalytics& analytics, ISupportRequestSender& supportRequestSender)
      : Popup(services, {"Popups/OopsErrorPopup"}),
        _analytics(analytics),
        _supportRequestSender(supportRequestSender) {}

 protected:
  void Prepare(ErrorPopupView& view) override {
    OnTap(view.closeButton, [this] { Close(); });
    OnTap(view.supportButton, [this] { _supportRequestSender.SendSupportRequest("connection error popup"); });
    _analytics.SendEvent("connection error popup shown", "error message", Parameter(NavigationParams::ErrorMessage));
  }

 private:
  IAnalytics& _analytics;
  ISupportRequestSender& _supportRequestSender;
};

}  // namespace game
