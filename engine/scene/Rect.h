#pragma once

#include "engine/draw/Area.h"
#include "engine/draw/Transform.h"
#include "engine/scene/Component.h"

namespace engine {

// The place of a scene object. Its edges keep their distances to two anchors, which are shares of the parent's
// rectangle. World space is the screen in pixels, with its origin at the bottom left and y up; local space has its
// origin at the pivot.
class Rect final : public Component {
 public:
  Vector2 AnchorMin() const { return _anchorMin; }
  Vector2 AnchorMax() const { return _anchorMax; }
  Vector2 Pivot() const { return _pivot; }
  // The size beyond that of the anchors' span.
  Vector2 SizeDelta() const { return _sizeDelta; }
  // Where the pivot is, from the same share of the anchors' span.
  Vector2 AnchoredPosition() const { return _anchoredPosition; }
  // The lower left and the upper right corner from their anchors.
  Vector2 OffsetMin() const { return _anchoredPosition - _sizeDelta * _pivot; }
  Vector2 OffsetMax() const { return _anchoredPosition + _sizeDelta * (Vector2{1, 1} - _pivot); }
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
  Vector2 LocalScale() const { return _scale; }
  void SetLocalScale(Vector2 scale);
  // Degrees, counter-clockwise.
  float LocalRotation() const { return _rotation; }
  void SetLocalRotation(float degrees);

  Vector2 WorldPosition() const { return ToWorld({}); }
  void SetWorldPosition(Vector2 position);
  Vector2 WorldScale() const;
  void SetWorldScale(Vector2 scale);
  float WorldRotation() const;
  // Half turns about x and y together are one about z; a single one mirrors.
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
  friend class SceneObject;
  friend class SceneTree;

  Vector2 _anchorMin{0.5f, 0.5f};
  Vector2 _anchorMax{0.5f, 0.5f};
  Vector2 _pivot{0.5f, 0.5f};
  Vector2 _sizeDelta;
  Vector2 _anchoredPosition;
  Vector2 _scale{1, 1};
  float _rotation = 0;
};

}  // namespace engine
