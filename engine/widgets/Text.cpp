/*
 * Lays the text out only when somebody needs it: Lines() builds the layout from text, style, size
 * and options and keeps it until Forget() drops it. Drawing and finding links share that layout.
 * If a side is fitted to the text, a new text or style also requests a layout pass, in which
 * OnLayout sets the size of the rectangle.
 */
#include "engine/widgets/Text.h"

#include "engine/draw/Painter.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"

namespace engine {

void Text::Bind(Fields& fields) {
  fields("text", _text)("look", _style)("color", _color);
  fields("align", _options.align)("vertical", _options.vertical)("wrap", _options.wrap);
  fields("fitWidth", _fitWidth)("fitHeight", _fitHeight)("catchesTaps", _catchesTaps);
  fields("textId", _textId)("args", _argNames);
}

void Text::OnRectChanged() { Forget(); }

void Text::OnLayout() {
  if (!_fitWidth && !_fitHeight) return;
  const Vector2 size = GetRect().Size();
  // The huge width stands for no limit, so lines break by themselves only when the width is fixed
  // and wrapping is on.
  const Vector2 needed = TextLayout::Measure(_text, Style(), _fitWidth || !_options.wrap ? 1e9f : size.x);
  GetRect().SetSize({_fitWidth ? needed.x : size.x, _fitHeight ? needed.y : size.y});
}

void Text::Draw(Painter& painter) {
  if (_text.empty()) return;
  Paint paint;
  paint.color = _color;
  painter.Draw(Lines(), GetRect().Bounds().min, paint);
}

bool Text::CatchesTap(Vector2 point) const { return _catchesTaps && GetRect().Contains(point); }

void Text::Forget() {
  _lines.reset();
  Redraw();
}

void Text::SetText(std::string text) {
  if (text == _text) return;
  _text = std::move(text);
  Forget();
  if (_fitWidth || _fitHeight) SceneTree::RequestLayout();
}

const TextStyle& Text::Style() const { return _style ? *_style : Looks::Style("body"); }
void Text::SetStyle(const TextStyle& style) {
  _style = &style;
  Forget();
  if (_fitWidth || _fitHeight) SceneTree::RequestLayout();
}

void Text::SetColor(Color color) {
  if (color == _color) return;
  _color = color;
  // The colour goes in through the paint when drawing, so the lines can stay.
  Redraw();
}

std::string_view Text::LinkAt(Vector2 point) const {
  const Rect& rect = GetRect();
  // Draw puts the lines at the lower left corner of the rectangle, so the point is measured from
  // there too.
  return Lines().LinkAt(rect.ToLocal(point) - rect.Bounds().min);
}

const TextLayout& Text::Lines() const {
  if (!_lines) _lines.emplace(_text, Style(), GetRect().Size(), _options);
  return *_lines;
}

}  // namespace engine
