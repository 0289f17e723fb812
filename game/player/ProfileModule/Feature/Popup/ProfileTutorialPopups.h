#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"

namespace game {

struct ProfileTutorialPopupView final : SimpleTapPopupView {
  static inline const ComponentClass<ProfileTutorialPopupView> registered;
};

// What the profile's tutorial says, from the first sight of the portrait to the shelves.
class ProfileWelcomePopupPresenter final : public SimpleTapPopup<ProfileTutorialPopupView> {
 public:
  explicit ProfileWelcomePopupPresenter(PopupServices& services)
      : SimpleTapPopup(services, {"Popups/Tutorial/TutorialProfileWelcomePopup", AudioSoundParams::HardLevelStart,
                                  VibrationPattern::Warning}) {}
};

class ProfileTutorialNamePopupPresenter final : public SimpleTapPopup<ProfileTutorialPopupView> {
 public:
  explicit ProfileTutorialNamePopupPresenter(PopupServices& services)
      : SimpleTapPopup(services, {"Popups/Tutorial/TutorialProfileNamePopup", AudioSoundParams::PopupOpen,
                                  VibrationPattern::Warning}) {}
};

class ProfileTutorialTabsPopupPresenter final : public SimpleTapPopup<ProfileTutorialPopupView> {
 public:
  explicit ProfileTutorialTabsPopupPresenter(PopupServices& services)
      : SimpleTapPopup(services, {"Popups/Tutorial/TutorialProfileTabsPopup", AudioSoundParams::PopupOpen,
                                  VibrationPattern::Warning}) {}
};

}  // namespace game
