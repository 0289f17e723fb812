#pragma once

#include "engine/animation/Animator.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Text.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerActions.h"

namespace game {

// A label with points that pops up over a letter.
class ScoreIndicatorView final : public Component {
 public:
  // Ends with the animation; cancelled with the token, and with the label itself.
  Task<> ShowAsync(std::string text, ScoreChangeType changeType, CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> amountText;

  static inline const ComponentClass<ScoreIndicatorView> registered;
};

}  // namespace game
