#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/widgets/Receivers.h"

namespace engine {

// Shows a part of something larger, which is dragged, thrown or wheeled past its viewport.
class ScrollView final : public Component, public IDragReceiver {
 public:
  void Bind(Fields& fields) override;
  void OnBeginDrag(const Drag& drag) override;
  void OnDrag(const Drag& drag) override;
  void OnEndDrag(const Drag& drag) override;
  void OnWheel(Vector2 turns) override;

  Ref<Rect> Content() const { return _content; }
  // What lies outside is not drawn.
  Ref<Rect> Viewport() const { return _viewport; }

  // From 0 to 1 on each axis; y is 1 at the top.
  Vector2 Position() const;
  void SetPosition(Vector2 position);
  // Raised with the position whenever the content has moved.
  Event<Vector2> Changed;
  // In layout units a second, while it is dragged or goes on by itself.
  Vector2 Velocity() const { return _velocity; }
  void StopMovement() { _velocity = {}; }

 private:
  friend class SceneTree;

  Ref<Rect> _content;
  Ref<Rect> _viewport;
  Ref<Rect> _bar;
  Ref<Rect> _handle;
  bool _horizontal = false;
  bool _vertical = true;
  Vector2 _velocity;
};

}  // namespace engine
