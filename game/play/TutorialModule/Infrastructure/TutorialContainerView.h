#pragma once

#include "engine/scene/Component.h"

namespace game {

// The part of a screen in which tutorials show what they point out.
class TutorialContainerView final : public Component {
  static inline const ComponentClass<TutorialContainerView> registered;
};

}  // namespace game
