/*
 * Turns on and off by taps or calls, all of which end in Change, where the rules of the group are
 * kept. A toggle joins its group in OnCreate and leaves it in OnDestroy, so the group's list holds
 * the toggles in the order they joined. Turning one on turns the others of its group off.
 */
#include "engine/widgets/Toggle.h"

#include "engine/draw/Painter.h"
#include "engine/scene/Canvas.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneObject.h"
#include "engine/templates/Template.h"

namespace engine {

void Toggle::Bind(Fields& fields) { fields("look", _look)("isOn", _isOn)("interactable", _interactable); }

void Toggle::OnCreate() { SetGroup(Owner().GetUpwards<ToggleGroup>()); }
void Toggle::OnDestroy() { SetGroup(nullptr); }

void Toggle::SetGroup(Ref<ToggleGroup> group) {
  if (_group) std::erase(_group->_toggles, this);
  _group = group;
  if (!_group) return;
  _group->_toggles.push_back(*this);
  // A toggle that joins while on quietly turns the others off, so the last such one to join wins.
  if (_isOn) Change(true, true);
}

void Toggle::Draw(Painter& painter) {
  const LookState state = !_interactable ? LookState::Disabled : _isOn ? LookState::On : LookState::Normal;
  if (_look) painter.Draw(*_look, state, GetRect().Bounds());
}

bool Toggle::CatchesTap(Vector2 point) const { return GetRect().Contains(point); }

void Toggle::OnClick(Vector2) {
  if (_interactable && CanvasGroup::Allows(Owner())) Set(!_isOn);
}

void Toggle::Set(bool isOn) {
  if (isOn != _isOn) Change(isOn, false);
}
void Toggle::SetQuiet(bool isOn) {
  if (isOn != _isOn) Change(isOn, true);
}

void Toggle::Change(bool isOn, bool isQuiet) {
  std::vector<Ref<Toggle>> others;
  if (_group) others = _group->_toggles;
  // Leaves just the others that are on. It works on a copy, because handlers of Changed may alter
  // the group's list during the loop below.
  std::erase_if(others, [this](const Ref<Toggle>& other) { return other == this || !other || !other->_isOn; });
  // With A on and B off, turning A off finds no other that is on and does nothing.
  if (!isOn && _group && others.empty()) return;  // one of a group stays on

  // The new state is stored before any event, so handlers of the others already see this toggle as
  // on.
  const bool hasChanged = std::exchange(_isOn, isOn) != isOn;
  Redraw();
  for (const Ref<Toggle>& other : others) {
    if (!isOn || !other) continue;
    other->_isOn = false;
    other->Redraw();
    if (!isQuiet) other->Changed.Raise(false);
  }
  if (hasChanged && !isQuiet) Changed.Raise(isOn);
}

void Toggle::SetInteractable(bool interactable) {
  _interactable = interactable;
  Redraw();
}

void ToggleGroup::OnStart() {
  const auto isOn = [](const Ref<Toggle>& toggle) { return toggle->IsOn(); };
  // The first to have joined is turned on if none is, without raising Changed.
  if (!_toggles.empty() && std::none_of(_toggles.begin(), _toggles.end(), isOn)) _toggles[0]->SetQuiet(true);
}

}  // namespace engine
