#pragma once

#include "engine/templates/Fields.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

// The gap in the leaderboard where the player's own row belongs.
class EmptyPlaceView final : public Component {
 public:
  void Bind(Fields& fields) override { fields("animator", animator); }

  // True from the moment in which it begins to close.
  ReactiveProperty<bool> Closed;

  Task<> OpenAsync(CancellationToken token) { return Play("Open", false, std::move(token)); }
  Task<> CloseAsync(CancellationToken token) { return Play("Close", true, std::move(token)); }
  void SetAnimationSpeed(float speed) { animator->SetSpeed(speed); }

 private:
  Task<> Play(engine::AnimationId trigger, bool closes, CancellationToken token) {
    Task<> playing = AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, std::move(token));
    Closed.SetValue(closes);
    return playing;
  }

  Ref<engine::Animator> animator;

  static inline const ComponentClass<EmptyPlaceView> registered;
};

}  // namespace game
