#pragma once

#include "engine/animation/TweenComponent.h"
#include "engine/core/Waits.h"

namespace game {

// Plays tweens that templates describe or code prepared, and ends when all of them are over.
class TweenHelper {
 public:
  // Those that carry the id.
  static Task<> PlayAsync(const std::string& id, engine::OnCancel onCancel, CancellationToken token = {});
  // From their beginning, delays included.
  static Task<> PlayAsync(const std::vector<Ref<engine::TweenComponent>>& animations, engine::OnCancel onCancel,
                          CancellationToken token = {});
  static Task<> PlayAsync(Ref<engine::TweenComponent> animation, engine::OnCancel onCancel,
                          CancellationToken token = {});
};

// Ends normally with the tween, also when a cancellation kills it where it is or, with `complete`, at its end.
inline Task<> AsAwaitable(engine::Tween tween, CancellationToken token, bool complete = false) {
  return engine::Await(std::move(tween), std::move(token),
                       complete ? engine::OnCancel::Complete : engine::OnCancel::Kill, false);
}

}  // namespace game
