#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

struct IDFAPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("closeButton", closeButton)("openAppSettingsButton", openAppSettingsButton);
  }

  Ref<engine::Button> closeButton, openAppSettingsButton;
  static inline const ComponentClass<IDFAPopupView> registered;
};

// Leads to the system's settings, where tracking is allowed.
class IDFAPopupPresenter final : public Popup<IDFAPopupView> {
 public:
  IDFAPopupPresenter(PopupServices& services, IUserProfile& userProfile, IAnalytics& analytics)
      : Popup(services, {.prefab = "Popups/IDFAPopup", .openSound = AudioSoundParams::GameButtonClick}),
        _userProfile(userProfile),
        _analytics(analytics) {}

 protected:
  void Prepare(IDFAPopupView& view) override;

 private:
  void End(const char* result);

  IUserProfile& _userProfile;
  IAnalytics& _analytics;
  int64_t _attempt = 0;
};

}  // namespace game
