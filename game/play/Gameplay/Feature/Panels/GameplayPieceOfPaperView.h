#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"
#include "game/levels/LevelsModule/Infrastructure/CornerPaperModel.h"

namespace game {

// A piece of paper that gives some codes with their letters away.
class GameplayPieceOfPaperView final : public Component {
 public:
  void Initialize(const std::string& letters, PaperState state);
  // It is torn off; ends with the animation.
  Task<> PlayPaperTransitionAnimationAsync(CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> text;

  static inline const ComponentClass<GameplayPieceOfPaperView> registered;
};

}  // namespace game
