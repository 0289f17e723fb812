#pragma once

#include <array>
#include <optional>

#include "engine/draw/Area.h"
#include "engine/draw/Transform.h"
#include "engine/scene/Component.h"

namespace engine {

namespace detail {
struct NodeSource;
class Builder;
}  // namespace detail

// The place of a scene object. Its edges keep their distances to two anchors, which are shares of the parent's
// rectangle. World space is the screen in pixels, with its origin at the bottom left and y up; local space has its
// origin at the pivot.
class Rect final : public Component {
 public:
  Vector2 AnchorMin() const { return _placement.anchorMin; }
  Vector2 AnchorMax() const { return _placement.anchorMax; }
  Vector2 Pivot() const { return _placement.pivot; }
  // The size beyond that of the anchors' span.
  Vector2 SizeDelta() const { return _placement.sizeDelta; }
  // Where the pivot is, from the same share of the anchors' span.
  Vector2 AnchoredPosition() const { return _placement.anchoredPosition; }
  // The lower left and the upper right corner from their anchors.
  Vector2 OffsetMin() const { return _placement.anchoredPosition - _placement.sizeDelta * _placement.pivot; }
  Vector2 OffsetMax() const { return OffsetMin() + _placement.sizeDelta; }
  void SetAnchorMin(Vector2 anchor);
  void SetAnchorMax(Vector2 anchor);
  void SetPivot(Vector2 pivot);
  void SetSizeDelta(Vector2 size);
  void SetAnchoredPosition(Vector2 position);
  void SetOffsetMin(Vector2 offset);
  void SetOffsetMax(Vector2 offset);

  // In layout units, from the pivot.
  Area Bounds() const;
  Vector2 Size() const;
  // Reaches this size whatever the anchors are.
  void SetSize(Vector2 size);

  // Where the pivot is in the parent's space.
  Vector2 LocalPosition() const;
  void SetLocalPosition(Vector2 position);
  Vector2 LocalScale() const { return _placement.scale; }
  void SetLocalScale(Vector2 scale);
  // Degrees, counter-clockwise.
  float LocalRotation() const { return _placement.rotation; }
  void SetLocalRotation(float degrees);

  Vector2 WorldPosition() const { return ToWorld({}); }
  void SetWorldPosition(Vector2 position);
  Vector2 WorldScale() const;
  void SetWorldScale(Vector2 scale);
  float WorldRotation() const;
  // Nothing leaves the plane: half turns about x and y together are one about z, and count for nothing alone.
  void SetWorldEuler(float x, float y, float z);
  // Bottom left, top left, top right, bottom right.
  std::array<Vector2, 4> WorldCorners() const;

  Vector2 ToLocal(Vector2 world) const;
  Vector2 ToWorld(Vector2 local) const { return ToWorldTransform()(local); }
  const Transform& ToWorldTransform() const;
  // The upright area that it covers in the space of another rectangle.
  Area BoundsIn(const Rect& other) const;
  bool Contains(Vector2 world) const;

 private:
  friend class Canvas;
  friend class Layout;
  friend class detail::Builder;
  friend struct detail::NodeSource;
  friend class SceneObject;
  friend class SceneTree;
  friend class ScrollView;
  friend class Template;

  // What the template or the game says; the rest follows from it.
  struct Placement {
    Vector2 anchorMin{0.5f, 0.5f};
    Vector2 anchorMax{0.5f, 0.5f};
    Vector2 pivot{0.5f, 0.5f};
    Vector2 sizeDelta;
    Vector2 anchoredPosition;
    Vector2 scale{1, 1};
    float rotation = 0;
  };

  const Rect* Parent() const;
  bool FillsScreen() const;
  // Where the pivot would be with an anchored position of zero.
  Vector2 AnchorPoint() const;
  template <class T>
  void Change(T& value, const T& to) {
    if (value == to) return;
    value = to;
    Invalidate();
  }
  // It and all below it have to be placed anew.
  void Invalidate();
  void Settle() const;

  Placement _placement;
  bool _isCanvas = false;
  bool _clips = false;  // hides what lies outside it

  // Known while not stale. Where this one is stale, all below it are.
  mutable bool _isStale = true;
  mutable Vector2 _size;
  mutable Transform _toWorld;
  std::optional<Vector2> _reportedSize;
};

}  // namespace engine
