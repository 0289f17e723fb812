#pragma once

#include <optional>

#include "engine/draw/Area.h"
#include "engine/scene/Component.h"

namespace engine {

// The part of the device that shows the game, in pixels.
class Screen {
 public:
  static Vector2 Size();
  // What notches and round corners leave free: the whole screen unless set.
  static Area SafeArea();

  // The part in which canvases are laid out: all above the strip at the lower edge, while one is reserved.
  static Area Room();
  static bool HasStrip();
  // Reserves a strip of this height, in layout units of the whole screen; 0 gives it back.
  static void ReserveStrip(float height);

  static void SetSize(Vector2 pixels);
  static void SetSafeArea(std::optional<Area> area);
};

// Lets the canvas that it stands on cover the strip, too.
class WholeScreen final : public Component {
 public:
  static constexpr bool kIsAttached = true;
  void OnCreate() override;

  static inline const ComponentClass<WholeScreen> registered;
};

}  // namespace engine
