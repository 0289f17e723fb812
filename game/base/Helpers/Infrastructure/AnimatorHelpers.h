#pragma once

#include "engine/animation/Animator.h"
#include "engine/core/Waits.h"

namespace game {

// Waits for what an animator does, tested once a frame. An animator that is gone counts as not there yet, so views give
// a token that ends with them; one that is inactive stands still.
class AnimatorHelpers {
 public:
  using Animator = Ref<engine::Animator>;

  // Ends when the present state is over; its very end does not count yet.
  static Task<> WaitForAnyAnimationEndsAsync(Animator animator, CancellationToken token = {});
  static Task<> WaitForAnimationEndsAsync(Animator animator, engine::AnimationId animationName,
                                          CancellationToken token = {});
  static Task<> WaitForStateAsync(Animator animator, engine::AnimationId stateName, CancellationToken token = {});
  // Ends when the state that is there in the next frame is over or left, or the animator is gone.
  static Task<> WaitForAnyAnimationEndOrTransitionAsync(Animator animator, CancellationToken token = {});

  // Sets a trigger, which acts at once, and ends when the state that it leads to is over. Cancelled with the token, and
  // when the animator is gone.
  static Task<> PlayTriggerAwaitEnd(Animator animator, engine::AnimationId trigger, CancellationToken token = {});

  // Set a trigger, take it back after a frame in case nothing used it, and wait until it led to a state or a clip.
  static Task<> PlayTriggerAwaitState(Animator animator, engine::AnimationId trigger, engine::AnimationId stateName,
                                      engine::Moment checkAnimationAt = engine::Moment::TimeUpdate,
                                      CancellationToken token = {});
  static Task<> PlayTriggerAwaitClip(Animator animator, engine::AnimationId trigger, std::string clip,
                                     engine::Moment checkAnimationAt = engine::Moment::TimeUpdate,
                                     CancellationToken token = {});
  // The same, and then until it has played.
  static Task<> PlayAndAwaitAnimationByStateName(Animator animator, engine::AnimationId trigger,
                                                 engine::AnimationId stateName,
                                                 engine::Moment checkAnimationAt = engine::Moment::TimeUpdate,
                                                 CancellationToken token = {});
  static Task<> PlayAndAwaitAnimationByTrigger(Animator animator, engine::AnimationId trigger, std::string clip,
                                               engine::Moment checkAnimationAt = engine::Moment::TimeUpdate,
                                               CancellationToken token = {});

  // Call back, if ever, when the state after the present one has played, or when the named one has. They give up when
  // the animator is gone.
  static void WaitForAnyAnimation(Animator animator, std::function<void()> onComplete = {});
  static void WaitForSpecificAnimation(Animator animator, engine::AnimationId animationName,
                                       std::function<void()> onComplete = {});
};

}  // namespace game
