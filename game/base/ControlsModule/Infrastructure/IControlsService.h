#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"

namespace game {

enum class ControlState { Locked = 0, Unlocked = 1 };

// Something on the screen that may be used only in some situations. Its state holds for its children too.
struct Control {
  std::string name;
  std::vector<const Control*> children;
};

// What one situation asks of one control.
struct ControlData {
  const Control* control;
  ControlState state;
};

// A situation, such as a picture stage.
struct ControlsMode {
  std::string name;
  std::vector<ControlData> controls;
};

using ControlsHandle = std::unique_ptr<ActionDisposable>;

// Tells whether a control may be used now. Modes are counted, so that several owners can hold the same one, and nested
// screens stack contexts with modes of their own. A lock wins over an unlock; what no mode mentions is locked.
class IControlsService {
 public:
  virtual ~IControlsService() = default;
  // Holds the mode in the active context until the handle is disposed of.
  virtual ControlsHandle EnableMode(const ControlsMode& mode) = 0;
  // Makes a new, empty context the active one until the handle is disposed of.
  virtual ControlsHandle PushContext(const std::string& name) = 0;
  virtual ControlState GetControlState(const Control& control) = 0;
  // The handler hears every change that the player sees.
  virtual Subscription Subscribe(const Control& control, std::function<void(ControlState)> handler) = 0;
};

}  // namespace game
