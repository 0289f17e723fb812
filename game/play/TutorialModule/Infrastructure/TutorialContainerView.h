#pragma once

#include "engine/scene/Component.h"

namespace game {

// The part of a screen in which tutorials show what they point out.
class TutorialContainerView final : public engine::Component {
  static inline const engine::ComponentClass<TutorialContainerView> registered;
};

}  // namespace game
