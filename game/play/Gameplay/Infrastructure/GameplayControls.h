#pragma once

#include "game/base/ControlsModule/Infrastructure/IControlsService.h"

namespace game {

// What can be locked on the play screen.
struct GameplayControls {
  static inline const Control QuoteControl{"QuoteControl", {}};
  static inline const Control CornerPaperControl{"CornerPaperControl", {}};
};

struct GameplayControlsModes {
  static inline const ControlsMode GameplayMode{"Gameplay",
                                                {{&GameplayControls::QuoteControl, ControlState::Unlocked}}};
  static inline const ControlsMode PictureMode{"Picture", {{&GameplayControls::QuoteControl, ControlState::Locked}}};
  static inline const ControlsMode CornerPaperMode{"CornerPaper",
                                                   {{&GameplayControls::QuoteControl, ControlState::Locked},
                                                    {&GameplayControls::CornerPaperControl, ControlState::Unlocked}}};
};

}  // namespace game
