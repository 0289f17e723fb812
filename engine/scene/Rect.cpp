#include "engine/scene/Rect.h"

#include "engine/scene/Canvas.h"
#include "engine/scene/SceneState.h"
#include "engine/scene/Screen.h"

namespace engine {

namespace {

Vector2 Inverse(Vector2 scale) { return {scale.x == 0 ? 0 : 1 / scale.x, scale.y == 0 ? 0 : 1 / scale.y}; }

}  // namespace

void Rect::SetAnchorMin(Vector2 anchor) { Change(_placement.anchorMin, anchor); }
void Rect::SetAnchorMax(Vector2 anchor) { Change(_placement.anchorMax, anchor); }
void Rect::SetPivot(Vector2 pivot) { Change(_placement.pivot, pivot); }
void Rect::SetSizeDelta(Vector2 size) { Change(_placement.sizeDelta, size); }
void Rect::SetAnchoredPosition(Vector2 position) { Change(_placement.anchoredPosition, position); }
void Rect::SetLocalScale(Vector2 scale) { Change(_placement.scale, scale); }
void Rect::SetLocalRotation(float degrees) { Change(_placement.rotation, degrees); }

void Rect::SetOffsetMin(Vector2 offset) {
  const Vector2 moved = offset - OffsetMin();
  SetSizeDelta(SizeDelta() - moved);
  SetAnchoredPosition(AnchoredPosition() + moved * (Vector2{1, 1} - Pivot()));
}
void Rect::SetOffsetMax(Vector2 offset) {
  const Vector2 moved = offset - OffsetMax();
  SetSizeDelta(SizeDelta() + moved);
  SetAnchoredPosition(AnchoredPosition() + moved * Pivot());
}

const Rect* Rect::Parent() const { return _owner->_parent ? _owner->_parent->_rect : nullptr; }

bool Rect::FillsScreen() const {
  if (!_isCanvas) return false;
  for (const Rect* above = Parent(); above; above = above->Parent())
    if (above->_isCanvas) return false;
  return true;
}

void Rect::Invalidate() {
  if (_isStale) return;
  _isStale = true;
  if (_isCreated) {
    SceneTree::State& tree = SceneTree::Get();
    tree.moved.push_back(this);
    tree.needsLayout = true;
    if (_isActive) tree.needsDrawing = true;
  }
  for (const auto& child : _owner->_children) child->_rect->Invalidate();
}

void Rect::Settle() const {
  if (!_isStale) return;
  const Rect* const parent = Parent();
  if (parent) parent->Settle();
  _isStale = false;
  if (FillsScreen()) {
    const Area room = _owner->Get<WholeScreen>() ? Area{{}, Screen::Size()} : Screen::Room();
    const Vector2 shares = room.Size() / Canvas::kReferenceSize;
    const float scale = std::max(std::min(shares.x, shares.y), 1e-3f);
    _size = room.Size() / scale;
    _toWorld = {{scale, 0}, {0, scale}, room.min + room.Size() * Pivot()};
    return;
  }
  _size = (parent ? parent->_size * (AnchorMax() - AnchorMin()) : Vector2()) + SizeDelta();
  const Transform turned = LocalRotation() == 0 ? Transform() : Transform::Turn(LocalRotation());
  _toWorld = {turned.x * LocalScale().x, turned.y * LocalScale().y, AnchorPoint() + AnchoredPosition()};
  if (parent) _toWorld = parent->_toWorld * _toWorld;
}

Vector2 Rect::Size() const {
  Settle();
  return _size;
}

Area Rect::Bounds() const {
  const Vector2 size = Size(), min = size * Pivot() * -1;
  return {min, min + size};
}

void Rect::SetSize(Vector2 size) {
  const Rect* const parent = Parent();
  SetSizeDelta(parent ? size - parent->Size() * (AnchorMax() - AnchorMin()) : size);
}

Vector2 Rect::AnchorPoint() const {
  const Rect* const parent = Parent();
  if (!parent) return {};
  const Vector2 share = AnchorMin() + (AnchorMax() - AnchorMin()) * Pivot();
  return parent->Bounds().min + parent->Size() * share;
}

Vector2 Rect::LocalPosition() const { return AnchorPoint() + AnchoredPosition(); }
void Rect::SetLocalPosition(Vector2 position) { SetAnchoredPosition(position - AnchorPoint()); }

void Rect::SetWorldPosition(Vector2 position) {
  const Rect* const parent = Parent();
  SetLocalPosition(parent ? parent->ToLocal(position) : position);
}

Vector2 Rect::WorldScale() const {
  if (FillsScreen()) return {ToWorldTransform().x.x, ToWorldTransform().y.y};
  return Parent() ? Parent()->WorldScale() * LocalScale() : LocalScale();
}
void Rect::SetWorldScale(Vector2 scale) { SetLocalScale(Parent() ? scale * Inverse(Parent()->WorldScale()) : scale); }

float Rect::WorldRotation() const {
  if (FillsScreen()) return 0;
  return Parent() ? Parent()->WorldRotation() + LocalRotation() : LocalRotation();
}
void Rect::SetWorldEuler(float x, float y, float z) {
  const auto isHalfTurn = [](float degrees) { return std::abs(std::remainder(degrees, 360.0f)) > 90; };
  const float turn = isHalfTurn(x) && isHalfTurn(y) ? z + 180 : z;
  SetLocalRotation(std::remainder(turn - (Parent() ? Parent()->WorldRotation() : 0), 360.0f));
}

std::array<Vector2, 4> Rect::WorldCorners() const {
  const auto [min, max] = Bounds();
  return {ToWorld(min), ToWorld({min.x, max.y}), ToWorld(max), ToWorld({max.x, min.y})};
}

Vector2 Rect::ToLocal(Vector2 world) const {
  const Transform& toWorld = ToWorldTransform();
  return toWorld.Determinant() == 0 ? Vector2() : toWorld.Inverse()(world);
}

const Transform& Rect::ToWorldTransform() const {
  Settle();
  return _toWorld;
}

Area Rect::BoundsIn(const Rect& other) const {
  Area bounds{{INFINITY, INFINITY}, {-INFINITY, -INFINITY}};
  for (const Vector2 corner : WorldCorners()) {
    const Vector2 point = other.ToLocal(corner);
    bounds.min = {std::min(bounds.min.x, point.x), std::min(bounds.min.y, point.y)};
    bounds.max = {std::max(bounds.max.x, point.x), std::max(bounds.max.y, point.y)};
  }
  return bounds;
}

bool Rect::Contains(Vector2 world) const {
  return ToWorldTransform().Determinant() != 0 && Bounds().Contains(ToLocal(world));
}

}  // namespace engine
