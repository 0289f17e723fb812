/*
 * Shows the choice about the sale of data as a toggle, or a static panel where it cannot be
 * changed. Prepare fills the view, reports that it was shown and then connects the controls until
 * the popup closes. The flag itself lives outside: it is read through the provider and written
 * through the modifier, so the popup keeps no copy.
 */
#pragma once

#include "engine/widgets/Toggle.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/lobby/Lobby/Feature/Popups/ClickableTextView.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellAnalytics.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagModifier.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagProvider.h"

namespace game {

// The base fields are bound first, then the popup's own, all of them required.
struct DoNotSellPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("closeBtn", closeBtn)("doNotSellBtn", doNotSellBtn)("doNotSellTogglePanel", doNotSellTogglePanel);
    fields("doNotSellStaticPanel", doNotSellStaticPanel);
  }

  Ref<engine::Button> closeBtn;
  // Despite its name a toggle; on means that data may not be sold.
  Ref<engine::Toggle> doNotSellBtn;
  Ref<SceneObject> doNotSellTogglePanel;
  Ref<SceneObject> doNotSellStaticPanel;  // shown instead where the player has no choice
  static inline const ComponentClass<DoNotSellPopupView> registered;
};

// Lets the player say whether data may be sold, where the law gives that choice.
class DoNotSellPopupPresenter final : public Popup<DoNotSellPopupView> {
 public:
  DoNotSellPopupPresenter(PopupServices& services, IDoNotSellFlagModifier& doNotSellFlagModifier,
                          IDoNotSellFlagProvider& doNotSellFlagProvider, IDoNotSellAnalytics& doNotSellAnalytics,
                          IApplicationEventsProvider& applicationEventsProvider)
      : Popup(services, {"Popups/DoNotSellPopup"}),
        _doNotSellFlagModifier(doNotSellFlagModifier),
        _doNotSellFlagProvider(doNotSellFlagProvider),
        _doNotSellAnalytics(doNotSellAnalytics),
        _applicationEventsProvider(applicationEventsProvider) {}

 protected:
  void Prepare(DoNotSellPopupView& view) override {
    // Comes before the subscription to Changed, so that setting the first value cannot count as a
    // choice by the player.
    UpdateToggle();
    // An unset flag is reported as false, just as the toggle shows it.
    _doNotSellAnalytics.SendDoNotSellPopupShownEvent("settings", Flag());
    UntilClose(view.doNotSellBtn->Changed.Subscribe([this](bool isOn) { ChangeFlag(isOn); }));
    OnTap(view.closeBtn, [this] { Close(); });
    // The device's settings may have changed meanwhile.
    UntilClose(_applicationEventsProvider.OnApplicationFocus.Subscribe([this](bool hasFocus) {
      // Only gaining focus matters, as that is when the player comes back from elsewhere.
      if (hasFocus) UpdateToggle();
    }));
  }

 private:
  // One that is not set counts as false.
  bool Flag() const { return _doNotSellFlagProvider.GetDoNotSellFlag().value_or(false); }
  // Exactly one of the two panels is visible afterwards. Runs at opening and on each return to the
  // app, so the panels can swap while the popup is open.
  void UpdateToggle() {
    const bool canModify = _doNotSellFlagModifier.CanModify();
    // The toggle is left as it is while its panel is hidden.
    if (canModify) PopupView()->doNotSellBtn->SetQuiet(Flag());
    PopupView()->doNotSellTogglePanel->SetActive(canModify);
    PopupView()->doNotSellStaticPanel->SetActive(!canModify);
  }
  void ChangeFlag(bool isOn) {
    // Drops a change to the value already stored, with no sound or write. An unset flag equals
    // neither true nor false, so switching to false still stores an explicit answer.
    if (_doNotSellFlagProvider.GetDoNotSellFlag() == isOn) return;
    PlayTap();
    _doNotSellFlagModifier.UpdateDoNotSellFlag(isOn, false);
  }

  IDoNotSellFlagModifier& _doNotSellFlagModifier;
  IDoNotSellFlagProvider& _doNotSellFlagProvider;
  IDoNotSellAnalytics& _doNotSellAnalytics;
  IApplicationEventsProvider& _applicationEventsProvider;
};

}  // namespace game
