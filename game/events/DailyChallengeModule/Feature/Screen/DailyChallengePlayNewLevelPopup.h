#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"

namespace game {

enum class DailyChallengePlayNewLevelResult { Cancel = 0, PlayNewLevel = 1, Continue = 2 };

struct DailyChallengePlayNewLevelPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("playNewButton", playNewButton)("continueButton", continueButton)("closeButton", closeButton);
  }

  Ref<engine::Button> playNewButton, continueButton, closeButton;
  static inline const ComponentClass<DailyChallengePlayNewLevelPopupView> registered;
};

// Asks what becomes of the day in progress when the player wants to play another.
class DailyChallengePlayNewLevelPopupPresenter final
    : public Popup<DailyChallengePlayNewLevelPopupView, DailyChallengePlayNewLevelResult> {
 public:
  explicit DailyChallengePlayNewLevelPopupPresenter(PopupServices& services)
      : Popup(services, {"Popups/DailyChallengePlayNewLevelPopup"}) {}

 protected:
  void Prepare(DailyChallengePlayNewLevelPopupView& view) override {
    OnTap(view.closeButton, [this] { Close(DailyChallengePlayNewLevelResult::Cancel); });
    OnTap(view.playNewButton, [this] { Close(DailyChallengePlayNewLevelResult::PlayNewLevel); });
    OnTap(view.continueButton, [this] { Close(DailyChallengePlayNewLevelResult::Continue); });
  }
};

}  // namespace game
