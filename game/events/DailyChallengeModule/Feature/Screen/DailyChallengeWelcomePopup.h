#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"

namespace game {

struct DailyChallengeWelcomePopupView final : SimpleTapPopupView {
  static inline const ComponentClass<DailyChallengeWelcomePopupView> registered;
};

// Introduces the daily challenge.
class DailyChallengeWelcomePopupPresenter final : public SimpleTapPopup<DailyChallengeWelcomePopupView> {
 public:
  explicit DailyChallengeWelcomePopupPresenter(PopupServices& services)
      : SimpleTapPopup(services,
                       {"Popups/DailyChallengeWelcomePopup", AudioSoundParams::PopupOpen, VibrationPattern::Warning}) {}
};

}  // namespace game
