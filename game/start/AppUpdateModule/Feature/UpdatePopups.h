#pragma once

#include "game/base/GameCommon/Infrastructure/OpenUrlHelper.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

// Only an update that can wait has a close button.
struct UpdatePopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("updateBtn", updateBtn).Optional("closeBtn", closeBtn);
  }

  Ref<engine::Button> updateBtn, closeBtn;
  static inline const ComponentClass<UpdatePopupView> registered;
};

// Base of the popups that lead to the store; they stay open meanwhile.
class UpdatePopupPresenter : public Popup<UpdatePopupView> {
 protected:
  UpdatePopupPresenter(PopupServices& services, IAnalytics& analytics, const char* prefab, const char* shownEvent)
      : Popup(services, {prefab}), _analytics(analytics), _shownEvent(shownEvent) {}

  void Prepare(UpdatePopupView& view) override {
    OnTap(view.updateBtn, [this] { OpenUrlHelper::OpenUrl(Parameter(NavigationParams::GoToUrlKey)); });
    if (view.closeBtn) OnTap(view.closeBtn, [this] { Close(); });
    _analytics.SendEvent(_shownEvent);
  }

 private:
  IAnalytics& _analytics;
  const char* const _shownEvent;
};

// The game can't go on without the update, so it has no way to close.
class ForceUpdatePopupPresenter final : public UpdatePopupPresenter {
 public:
  ForceUpdatePopupPresenter(PopupServices& services, IAnalytics& analytics)
      : UpdatePopupPresenter(services, analytics, "Popups/UpdateRequiredPopup", "force update popup shown") {}
};

class SoftUpdateAppPopupPresenter final : public UpdatePopupPresenter {
 public:
  SoftUpdateAppPopupPresenter(PopupServices& services, IAnalytics& analytics)
      : UpdatePopupPresenter(services, analytics, "Popups/UpdateAvailablePopup", "soft update popup shown") {}
};

}  // namespace game
