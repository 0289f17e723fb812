#include "game/start/ErrorsModule/Feature/ErrorPopupPresenter.h"

#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"

namespace game {

void ErrorPopupPresenter::AfterSpawn() {
  _supportPressed = PopupView()->SupportPressed.Subscribe([this] {
    _feedback.Tapped();
    _supportRequestSender.SendSupportRequest("connection error popup");
  });
  _closePressed = PopupView()->ClosePressed.Subscribe([this] {
    _feedback.Tapped();
    Close();
  });
  _feedback.Opened();
  _analytics.SendEvent("connection error popup shown", "error message",
                       GetRouteParameter<std::string>(NavigationParams::ErrorMessage));
}

}  // namespace game
