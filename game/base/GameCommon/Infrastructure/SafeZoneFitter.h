#pragma once

#include "engine/scene/Rect.h"

namespace game {

// Fits a full-screen rectangle to what notches and round corners leave free.
class SafeZoneFitter final : public Component {
 public:
  static constexpr bool kIsAttached = true;
  void OnCreate() override;

  static inline const ComponentClass<SafeZoneFitter> registered;
};

// The same, with room for a banner. It fits when it is told where the banner is.
class ExtendedSafeZoneFitter final : public Component {
 public:
  static constexpr bool kIsAttached = true;
  void Initialize(bool isBannerAtTop);

  static inline const ComponentClass<ExtendedSafeZoneFitter> registered;
};

}  // namespace game
