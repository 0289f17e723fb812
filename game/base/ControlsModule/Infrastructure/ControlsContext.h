#pragma once

#include <array>
#include <unordered_map>

#include "engine/core/Event.h"
#include "game/base/ControlsModule/Infrastructure/IControlsService.h"

namespace game {

// How often the modes of one context lock and unlock a control.
class ControlInfo {
 public:
  bool IsLocked() const { return Counter(ControlState::Locked) > 0; }
  bool IsUnlocked() const { return Counter(ControlState::Unlocked) > 0; }
  bool IsTouched() const { return IsLocked() || IsUnlocked(); }
  ControlState CurrentState() const {
    return !IsLocked() && IsUnlocked() ? ControlState::Unlocked : ControlState::Locked;
  }
  void Count(ControlState state, int change) { _stateCounter[static_cast<size_t>(state)] += change; }

 private:
  int Counter(ControlState state) const { return _stateCounter[static_cast<size_t>(state)]; }
  std::array<int, 2> _stateCounter{};
};

// The modes of one screen, and what they make of the controls.
class ControlsContext {
 public:
  explicit ControlsContext(std::string name) : _name(std::move(name)) {}

  const std::string& Name() const { return _name; }
  ControlState StateOf(const Control& control) { return _gameControlInfos[&control].CurrentState(); }
  // Adds one to the mode's count or takes one away; taking away more than was added is an error.
  void SetMode(const ControlsMode& mode, bool isActive);

  Event<const Control&, ControlState> ControlStateChanged;

 private:
  std::string _name;
  std::unordered_map<const Control*, ControlInfo> _gameControlInfos;
  std::unordered_map<const ControlsMode*, int> _modeCounters;
};

}  // namespace game
