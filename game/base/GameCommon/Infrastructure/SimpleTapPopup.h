#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"

namespace game {

struct SimpleTapPopupView : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("closeButton", closeButton);
  }

  Ref<engine::Button> closeButton;
};

// Base of popups that only tell something and go at a tap on their button. Each is a template and one declaration, as
// in ProfileModule's ProfileTutorialPopups.h.
template <class View = SimpleTapPopupView>
class SimpleTapPopup : public Popup<View> {
 protected:
  SimpleTapPopup(PopupServices& services, PopupStyle style)
      : Popup<View>(services, std::move(style).IgnoringFirstTaps()) {}

  // An override calls this one.
  void Prepare(View& view) override {
    this->OnTap(view.closeButton, [this] { this->Close(); });
  }
};

}  // namespace game
