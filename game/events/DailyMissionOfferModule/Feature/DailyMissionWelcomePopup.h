#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"

namespace game {

struct DailyMissionWelcomePopupView final : SimpleTapPopupView {
  static inline const ComponentClass<DailyMissionWelcomePopupView> registered;
};

// Introduces the daily missions.
class DailyMissionWelcomePopupPresenter final : public SimpleTapPopup<DailyMissionWelcomePopupView> {
 public:
  explicit DailyMissionWelcomePopupPresenter(PopupServices& services)
      : SimpleTapPopup(services,
                       {"Popups/DailyMissionWelcomePopup", AudioSoundParams::PopupOpen, VibrationPattern::Warning}) {}
};

}  // namespace game
