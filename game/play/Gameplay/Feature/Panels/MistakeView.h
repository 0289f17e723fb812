#pragma once

#include "engine/animation/Animator.h"

namespace game {

// The slot of one mistake, which is lit once the mistake was made.
class MistakeView final : public Component {
 public:
  // Does nothing where it is so already.
  void SetMistakeActive(bool active);
  // Ends with the animation.
  Task<> SetMistakeActiveAsync(bool active, CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  bool _isLit = false;

  static inline const ComponentClass<MistakeView> registered;
};

}  // namespace game
