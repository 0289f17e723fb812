#pragma once

#include "engine/animation/Ease.h"
#include "engine/core/Task.h"
#include "engine/scene/Component.h"

namespace game {

// The picture of a gift that flies from its place to the player. At rest it is hidden.
class FlyingGiftView final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  // Shows it, and ends when it has reached the middle of the screen.
  Task<> Fly(float seconds, engine::Ease ease, float scale, CancellationToken token = {});
  // Lets it fade after this many seconds, ready for the next time.
  Task<> Land(float seconds);

 private:
  static inline const ComponentClass<FlyingGiftView> registered;
};

}  // namespace game
