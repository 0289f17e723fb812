#pragma once

#include "engine/animation/Animator.h"

namespace game {

// The slot of one mistake, which is lit once the mistake was made.
class MistakeView final : public engine::Component {
 public:
  // Does nothing where it is so already.
  void SetMistakeActive(bool active);
  // Ends with the animation.
  engine::Task<> SetMistakeActiveAsync(bool active, engine::CancellationToken token);

  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Animator> animator;
  bool _isLit = false;

  static inline const engine::ComponentClass<MistakeView> registered;
};

}  // namespace game
