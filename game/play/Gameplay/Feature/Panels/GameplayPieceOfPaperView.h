#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"
#include "game/levels/LevelsModule/Infrastructure/CornerPaperModel.h"

namespace game {

// A piece of paper that gives some codes with their letters away.
class GameplayPieceOfPaperView final : public engine::Component {
 public:
  void Initialize(const std::string& letters, PaperState state);
  // It is torn off; ends with the animation.
  engine::Task<> PlayPaperTransitionAnimationAsync(engine::CancellationToken token);

  void Bind(engine::Fields& fields) override;

 private:
  void SetTrigger(engine::AnimationId trigger);

  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Text> text;

  static inline const engine::ComponentClass<GameplayPieceOfPaperView> registered;
};

}  // namespace game
