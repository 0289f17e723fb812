/*
 * Draws a background and over it a bar that grows from the left edge with the share of _value in
 * _max. The setters keep the value between 0 and the maximum, while Draw limits the share itself,
 * since Bind stores both fields unchecked.
 */
#include "engine/widgets/Slider.h"

#include "engine/draw/Painter.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace engine {

void Slider::Bind(Fields& fields) { fields("look", _look)("bar", _bar)("value", _value)("max", _max); }

void Slider::Draw(Painter& painter) {
  const Area area = GetRect().Bounds();
  if (_look) painter.Draw(*_look, LookState::Normal, area);
  const float share = _max > 0 ? std::clamp(_value / _max, 0.0f, 1.0f) : 0;
  if (!_bar || share <= 0) return;
  // Never narrower than its round ends.
  const Vector2 size = area.Size();
  // In an area of 200 by 20, a share of 0.5 gives 100, but 0.05 gives 20 instead of 10.
  const float length = std::max(size.x * share, std::min(size.x, size.y));
  painter.Draw(*_bar, LookState::Normal, {area.min, {area.min.x + length, area.max.y}});
}

void Slider::SetValue(float value) {
  value = std::clamp(value, 0.0f, _max);
  if (value == _value) return;
  _value = value;
  Redraw();
}
void Slider::SetMax(float max) {
  _max = std::max(max, 0.0f);
  _value = std::min(_value, _max);
  Redraw();
}

}  // namespace engine
