#pragma once

#include "engine/templates/Assets.h"
#include "game/base/ControlsModule/Infrastructure/IControlsService.h"

namespace game {

// A control that is described in the content, where "settings/<key>.json" lists the keys of its children:
//   { "children": ["Controls/QuoteControl"] }
// It is named after its file. Everybody who loads the key gets the same control, for as long as somebody holds it.
struct ControlSO final : Control {
  static std::shared_ptr<const ControlSO> Load(const std::string& key);

 private:
  std::vector<Asset<ControlSO>> _held;
};

// A mode that is described in the content, with state 0 for locked and 1 for unlocked. Hold it while it is enabled.
//   { "controls": [{ "control": "Controls/QuoteControl", "state": 1 }] }
struct ControlsModeSO final : ControlsMode {
  static std::shared_ptr<const ControlsModeSO> Load(const std::string& key);

 private:
  std::vector<Asset<ControlSO>> _held;
};

}  // namespace game
