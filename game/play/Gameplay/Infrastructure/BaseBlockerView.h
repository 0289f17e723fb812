#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"

namespace game {

// What lies on a letter of the phrase until its rule is met.
class BaseBlockerView : public Component {
 public:
  void Bind(Fields& fields) override;

 protected:
  // Ends with the state that the trigger leads to. Where it can't be seen, it ends at once: nothing moves there.
  Task<> PlayAsync(engine::AnimationId trigger, CancellationToken token);

  Ref<engine::Animator> animator;
};

}  // namespace game
