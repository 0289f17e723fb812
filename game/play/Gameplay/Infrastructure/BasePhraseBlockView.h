#pragma once

#include "engine/scene/SceneObject.h"

namespace game {

// The view of one character of the phrase.
class BasePhraseBlockView : public Component {
 public:
  // Ends its whole object.
  void Destroy() { Owner().Destroy(); }
};

}  // namespace game
