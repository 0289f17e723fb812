#pragma once

#include "engine/core/Vector2.h"

namespace engine {

// A component that wants the clicks on its object and on all below it, wherever a widget there takes taps. A click goes
// to the nearest receiver upwards and ends there.
class IClickReceiver {
 public:
  virtual ~IClickReceiver() = default;
  // `point` is on the screen, in pixels.
  virtual void OnClick(Vector2 point) = 0;
};

// A pointer that is being dragged, in pixels.
struct Drag {
  Vector2 start;
  Vector2 point;
  Vector2 delta;  // since the last call
};

// A component that wants the drags and the wheel over its object and all below it; the nearest one upwards gets them.
// It may hand them on to a ScrollView, which is one too.
class IDragReceiver {
 public:
  virtual ~IDragReceiver() = default;
  virtual void OnBeginDrag(const Drag& drag) = 0;
  virtual void OnDrag(const Drag& drag) = 0;
  virtual void OnEndDrag(const Drag& drag) = 0;
  // Positive y turns towards the top.
  virtual void OnWheel(Vector2) {}
};

// A component that shows whether it is held down.
class IPressReceiver {
 public:
  virtual ~IPressReceiver() = default;
  virtual void OnPress(bool isDown) = 0;
};

}  // namespace engine
