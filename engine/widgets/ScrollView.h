#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Rect.h"
#include "engine/widgets/Receivers.h"

namespace engine {

// Shows a part of something larger, which is dragged, thrown or wheeled past its viewport.
class ScrollView final : public Component, public IDragReceiver {
 public:
  void Bind(Fields& fields) override;
  void OnCreate() override;
  void OnUpdate() override;
  void OnLateUpdate() override;
  void OnDisable() override;
  bool CatchesTap(Vector2 point) const override;
  void OnBeginDrag(const Drag& drag) override;
  void OnDrag(const Drag& drag) override;
  void OnEndDrag(const Drag& drag) override;
  void OnWheel(Vector2 turns) override;

  Ref<Rect> Content() const { return _content; }
  // What lies outside is not drawn.
  Ref<Rect> Viewport() const { return _viewport; }
  // The scroll bar and its handle, where the template has them.
  Ref<Rect> Bar() const { return _bar; }
  Ref<Rect> Handle() const { return _handle; }

  // From 0 to 1 on each axis; y is 1 at the top.
  Vector2 Position() const;
  void SetPosition(Vector2 position);
  // Raised with the position, once a frame, when the content has moved.
  Event<Vector2> Changed;
  // In layout units a second, while it is dragged or goes on by itself.
  Vector2 Velocity() const { return _velocity; }

 private:
  // How much of the content the viewport can't show; never negative.
  Vector2 Hidden() const;
  void MoveBy(Vector2 way);
  void ShowHandle();

  Ref<Rect> _content;
  Ref<Rect> _viewport;
  Ref<Rect> _bar;
  Ref<Rect> _handle;
  bool _horizontal = false;
  bool _vertical = true;
  bool _isDragged = false;
  Vector2 _draggedBy;  // since the last frame
  Vector2 _velocity;
  Area _shown;  // the content, from the viewport, when Changed was raised last

  static inline const ComponentClass<ScrollView> registered;
};

}  // namespace engine
