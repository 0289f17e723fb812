#include "game/base/ControlsModule/Infrastructure/ControlsContext.h"

#include <set>
#include <stdexcept>

namespace game {
namespace {

// The control and all below it, each once, parents first.
void Collect(const Control& control, std::set<const Control*>& visited, std::vector<const Control*>& to) {
  if (!visited.insert(&control).second) return;
  to.push_back(&control);
  for (const Control* child : control.children) Collect(*child, visited, to);
}

}  // namespace

void ControlsContext::SetMode(const ControlsMode& mode, bool isActive) {
  int& counter = _modeCounters[&mode];
  if (!isActive && counter == 0) throw std::logic_error("Mode " + mode.name + " is not active.");
  const int change = isActive ? 1 : -1;
  counter += change;
  for (const ControlData& entry : mode.controls) {
    std::set<const Control*> visited;
    std::vector<const Control*> controls;
    Collect(*entry.control, visited, controls);
    for (const Control* control : controls) {
      ControlInfo& info = _gameControlInfos[control];
      const ControlState before = info.CurrentState();
      info.Count(entry.state, change);
      if (const ControlState now = info.CurrentState(); now != before) ControlStateChanged.Raise(*control, now);
    }
  }
}

}  // namespace game
