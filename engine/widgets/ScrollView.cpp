/*
 * Scrolls by changing the anchored position of the content, never the viewport. Drags and the
 * wheel move it at once through MoveBy; drags also add up their way in _draggedBy, which OnUpdate
 * turns into a speed once a frame and lets fade after the drag has ended. OnLateUpdate compares
 * where the content lies with what it saw last, so a move from any cause, or a new size, refreshes
 * the bar and raises Changed once.
 */
#include "engine/widgets/ScrollView.h"

#include "engine/core/Time.h"
#include "engine/scene/SceneObject.h"
#include "engine/templates/Template.h"

namespace engine {

namespace {

constexpr float kLeftAfterSecond = 0.135f;  // of the speed, when the content goes on by itself
constexpr float kSlowest = 10;
constexpr float kWheelStep = 120;

}  // namespace

void ScrollView::Bind(Fields& fields) {
  fields("content", _content)("viewport", _viewport)("horizontal", _horizontal)("vertical", _vertical);
  fields.Optional("bar", _bar).Optional("handle", _handle);
}

void ScrollView::OnCreate() { _viewport->_clips = true; }

void ScrollView::OnDisable() {
  _isDragged = false;
  _velocity = {};
}

bool ScrollView::CatchesTap(Vector2 point) const { return _viewport->Contains(point); }

Vector2 ScrollView::Hidden() const {
  const Vector2 hidden = _content->BoundsIn(*_viewport).Size() - _viewport->Size();
  const auto part = [](float length) { return length > 0.5f ? length : 0; };  // less comes from rounding
  return {part(hidden.x), part(hidden.y)};
}

// Content 1000 high in a viewport of 400 hides 600; with 150 of it below the lower edge, y is 150
// / 600 = 0.25. An axis that hides nothing gives a fixed 0 for x and 1 for y, which avoids
// dividing by zero.
Vector2 ScrollView::Position() const {
  const Vector2 hidden = Hidden(), below = _viewport->Bounds().min - _content->BoundsIn(*_viewport).min;
  return {hidden.x > 0 ? below.x / hidden.x : 0, hidden.y > 0 ? below.y / hidden.y : 1};
}

void ScrollView::SetPosition(Vector2 position) {
  const Vector2 now = Position(), hidden = Hidden();
  // A higher position means content further down or left, hence now - position: from 0.25 to 1
  // with 600 hidden moves it by -450.
  _content->SetAnchoredPosition(_content->AnchoredPosition() + (now - position) * hidden);
}

void ScrollView::MoveBy(Vector2 way) {
  const Vector2 hidden = Hidden(), from = Position();
  const auto move = [](bool isFree, float hidden, float from, float way) {
    return isFree && hidden > 0 ? std::clamp(from - way / hidden, 0.0f, 1.0f) : from;
  };
  const Vector2 to{move(_horizontal, hidden.x, from.x, way.x), move(_vertical, hidden.y, from.y, way.y)};
  // An axis that is locked or already at its end loses its speed, so a throw stops there.
  if (to.x == from.x) _velocity.x = 0;
  if (to.y == from.y) _velocity.y = 0;
  if (to != from) SetPosition(to);
}

void ScrollView::OnBeginDrag(const Drag&) {
  _isDragged = IsActive();
  _draggedBy = _velocity = {};
}
void ScrollView::OnDrag(const Drag& drag) {
  if (!_isDragged) return;
  // Both points are converted, so the way in pixels becomes a way in the viewport's own units.
  const Vector2 way = _viewport->ToLocal(drag.point) - _viewport->ToLocal(drag.point - drag.delta);
  _draggedBy += way;
  MoveBy(way);
}
void ScrollView::OnEndDrag(const Drag&) { _isDragged = false; }
void ScrollView::OnWheel(Vector2 turns) {
  _velocity = {};
  if (IsActive()) MoveBy(turns * -kWheelStep);
}

void ScrollView::OnUpdate() {
  const float seconds = static_cast<float>(Time::RealDelta());
  if (seconds <= 0) return;
  if (_isDragged) {
    // A finger that rests before it lets go throws nothing.
    const Vector2 speed = std::exchange(_draggedBy, {}) / seconds;
    // Smooths the speed over about 50 ms: a frame of 20 ms takes 0.4 of the difference, one of 50
    // ms or more takes all of it.
    _velocity += (speed - _velocity) * std::min(1.0f, seconds * 20);
    return;
  }
  if (_velocity == Vector2()) return;
  // The power makes the fading independent of the frame rate: two short frames leave as much as
  // one of their joint length.
  _velocity = _velocity * std::pow(kLeftAfterSecond, seconds);
  if (_velocity.Length() < kSlowest) _velocity = {};
  MoveBy(_velocity * seconds);
}

void ScrollView::OnLateUpdate() {
  const Area shown = _content->BoundsIn(*_viewport);
  if (shown == _shown) return;
  _shown = shown;
  ShowHandle();
  Changed.Raise(Position());
}

void ScrollView::ShowHandle() {
  if (!_bar || !_handle) return;
  // With 400 of 1000 shown, the handle is 0.4 long; at position 0.25 it reaches from 0.25 * 0.6 =
  // 0.15 to 0.55.
  const Vector2 share = _viewport->Size() / (_viewport->Size() + Hidden());
  const float length = _vertical ? share.y : share.x, position = _vertical ? Position().y : Position().x;
  _bar->Owner().SetActive(length < 1);
  const float begin = std::clamp(position, 0.0f, 1.0f) * (1 - length);
  _handle->SetAnchorMin(_vertical ? Vector2{0, begin} : Vector2{begin, 0});
  _handle->SetAnchorMax(_vertical ? Vector2{1, begin + length} : Vector2{begin + length, 1});
}

}  // namespace engine
