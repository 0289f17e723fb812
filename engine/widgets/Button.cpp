/*
 * Turns presses and clicks into a look state and an event. OnPress sets a flag, State derives the
 * look from it and the interactable switch, and Draw and Surround both ask State, so the button
 * and what stands on it change together. Clicks raise Clicked, which NextClick awaits.
 */
#include "engine/widgets/Button.h"

#include "engine/draw/Painter.h"
#include "engine/scene/Canvas.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneObject.h"
#include "engine/templates/Template.h"

namespace engine {

void Button::Bind(Fields& fields) { fields("look", _look)("interactable", _interactable); }

void Button::OnDisable() { _isPressed = false; }

void Button::Draw(Painter& painter) {
  if (_look) painter.Draw(*_look, State(), GetRect().Bounds());
}

void Button::Surround(Surroundings& surroundings) const {
  if (!_look) return;
  const Box& box = _look->At(State());
  surroundings.contentOpacity *= box.contentOpacity;
  surroundings.contentShift.y -= box.sink;
}

bool Button::CatchesTap(Vector2 point) const { return GetRect().Contains(point); }

void Button::OnClick(Vector2) {
  if (_interactable && CanvasGroup::Allows(Owner())) Click();
}

void Button::OnPress(bool isDown) {
  // The interactable switch is not asked here: State puts Disabled first, so the flag does not
  // show until the button is interactable.
  _isPressed = isDown && CanvasGroup::Allows(Owner());
  Redraw();
}

void Button::Click() { Clicked.Raise(); }

Task<> Button::NextClick(CancellationToken token) {
  CompletionSource<> clicked;
  // Subscription and linked source are locals of the coroutine, so they last until the wait ends,
  // by a click or by either token.
  const Subscription subscription = Clicked.Subscribe([clicked]() mutable { clicked.SetResult(); });
  const LinkedTokenSource source = LinkTokens(token, DestroyToken());
  co_await clicked.Wait(source.Token());
}

void Button::SetInteractable(bool interactable) {
  if (_interactable == interactable) return;
  _interactable = interactable;
  Redraw();
}
void Button::SetLook(const Look& look) {
  // Only the address is kept, so the look must outlive its use here.
  _look = &look;
  Redraw();
}

LookState Button::State() const {
  if (!_interactable) return LookState::Disabled;
  return _isPressed ? LookState::Pressed : LookState::Normal;
}

}  // namespace engine
