/*
 * Lines up children in a row or a column, and can fit its own rectangle around them. OnLayout
 * gathers the sizes, stops if they equal those in _placed, and otherwise adds up the content,
 * shares out the free room and sets the positions. That comparison lets repeated layout come to
 * rest. The setters call Forget, since a changed setting does not show in the sizes.
 */
#include "engine/scene/Group.h"

#include "engine/scene/Rect.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"

namespace engine {

namespace {

// How much of the free room comes before the content.
float ShareBefore(Align align) { return static_cast<float>(align) / 2; }
// Half the number of the enumerator: 0, 1 and 2 give 0, 0.5 and 1.
float ShareBefore(VerticalAlign align) { return static_cast<float>(align) / 2; }

// Only anchors that span both directions make a background; a child stretched in one direction is
// placed like the others.
bool IsBackground(const Rect& rect) {
  const Vector2 span = rect.AnchorMax() - rect.AnchorMin();
  return span.x > 0 && span.y > 0;
}

}  // namespace

void Group::Bind(Fields& fields) {
  fields("spacing", _spacing)("padding", _padding)("align", _align)("vertical", _vertical);
  fields("fitWidth", _fitWidth)("fitHeight", _fitHeight);
}

void Group::SetSpacing(float spacing) {
  _spacing = spacing;
  Forget();
}
void Group::SetPadding(const Sides& padding) {
  _padding = padding;
  Forget();
}
void Group::SetAlign(Align align, VerticalAlign vertical) {
  _align = align;
  _vertical = vertical;
  Forget();
}
void Group::SetFit(bool width, bool height) {
  _fitWidth = width;
  _fitHeight = height;
  Forget();
}

void Group::Forget() {
  // An empty list never equals the new one, which has at least the group's own entry.
  _placed.clear();
  SceneTree::RequestLayout();
}

void Group::OnLayout() {
  Rect& own = GetRect();
  std::vector<std::pair<Rect*, Vector2>> children{{&own, own.Size()}};
  Vector2 content;
  for (int i = 0; i < Owner().ChildCount(); ++i) {
    const SceneObject& child = Owner().Child(i);
    if (!child.ActiveSelf() || IsBackground(child.GetRect())) continue;
    const Vector2 size = child.GetRect().Size();
    children.emplace_back(&child.GetRect(), size);
    content = _isVertical ? Vector2{std::max(content.x, size.x), content.y + size.y}
                          : Vector2{content.x + size.x, std::max(content.y, size.y)};
  }
  // Positions are not compared, so a child that other code has moved stays there until a size, the
  // order or the set of children changes, or Forget is called.
  const auto isPlaced = [](const auto& child, const auto& before) {
    return before.first == child.first && before.second == child.second;
  };
  if (std::equal(children.begin(), children.end(), _placed.begin(), _placed.end(), isPlaced)) return;
  _placed.assign(children.begin(), children.end());

  const auto spacingAfter = [this](Vector2 size) { return (_isVertical ? size.y : size.x) > 0 ? _spacing : 0; };
  float spacing = 0;
  // A child of no length gets no spacing. Lengths 100, 0 and 50 with spacing 10 add up to 20, less
  // the last 10, so the content is 160 long.
  for (size_t i = 1; i < children.size(); ++i) spacing += spacingAfter(children[i].second);
  (_isVertical ? content.y : content.x) += std::max(0.0f, spacing - _spacing);
  const Vector2 padded = content + Vector2{_padding.left + _padding.right, _padding.top + _padding.bottom};
  if (_fitWidth || _fitHeight) {
    own.SetSize({_fitWidth ? padded.x : own.Size().x, _fitHeight ? padded.y : own.Size().y});
    // Notes the fitted size, or the next pass would take it for a change and place everything
    // again.
    _placed[0].second = own.Size();
  }

  const Area bounds = own.Bounds();
  // Negative when the content is too large: with 100 for a padded length of 200, centred content
  // sticks out by 50 at both ends.
  const Vector2 room = own.Size() - padded;
  Vector2 corner{bounds.min.x + _padding.left, bounds.max.y - _padding.top};  // upper left one of the next child
  (_isVertical ? corner.y : corner.x) += _isVertical ? -room.y * ShareBefore(_vertical) : room.x * ShareBefore(_align);
  for (size_t i = 1; i < children.size(); ++i) {
    const auto [child, size] = children[i];
    // Counts across the direction of the group. In a column 300 wide with 10 of padding at each
    // side, a child 60 wide has 220 free, and 110 before it when centred.
    const Vector2 free = room + content - size;
    const Vector2 place = _isVertical ? Vector2{corner.x + free.x * ShareBefore(_align), corner.y}
                                      : Vector2{corner.x, corner.y - free.y * ShareBefore(_vertical)};
    // Goes from the upper left corner to the pivot: a child of 100 x 40 with its pivot in the
    // middle moves by 50 and -20.
    child->SetLocalPosition(place + Vector2{size.x * child->Pivot().x, size.y * (child->Pivot().y - 1)});
    (_isVertical ? corner.y : corner.x) += _isVertical ? -(size.y + spacingAfter(size)) : size.x + spacingAfter(size);
  }
}

}  // namespace engine
