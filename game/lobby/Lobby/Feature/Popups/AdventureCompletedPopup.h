#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"

namespace game {

struct AdventureCompletedPopupView final : SimpleTapPopupView {
  static inline const ComponentClass<AdventureCompletedPopupView> registered;
};

// Congratulates the player at the end of the journey.
class AdventureCompletedPopupPresenter final : public SimpleTapPopup<AdventureCompletedPopupView> {
 public:
  explicit AdventureCompletedPopupPresenter(PopupServices& services)
      : SimpleTapPopup(services, {"Popups/AllLevelsCompletedPopup"}) {}
};

}  // namespace game
