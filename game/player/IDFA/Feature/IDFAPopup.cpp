#include "game/player/IDFA/Feature/IDFAPopup.h"

#include "game/base/GameCommon/Infrastructure/OpenUrlHelper.h"
#include "game/player/UserProfile/Infrastructure/GenericData.h"

namespace game {

void IDFAPopupPresenter::Prepare(IDFAPopupView& view) {
  GenericData data = _userProfile.Get<GenericData>();
  data.idfaData.lastShownPopupTime = JsonDateTime(engine::Clock::UtcNow());
  ++data.idfaData.cooldownCounter;
  _attempt = ++data.idfaData.popupShownCount;
  _userProfile.Set(std::move(data));
  _analytics.SendEvent("idfa popup shown", "attempt", _attempt);
  OnTap(view.closeButton, [this] { End("not yet"); });
  OnTap(view.openAppSettingsButton, [this] {
    OpenUrlHelper::OpenUrl("app-settings:");
    End("open settings");
  });
}

void IDFAPopupPresenter::End(const char* result) {
  _analytics.SendEvent("idfa popup closed", {{"result", result}, {"attempt", _attempt}});
  Close();
}

}  // namespace game
