#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

#include "engine/data/Log.h"

namespace game {

using engine::AnimationId;
using engine::Moment;
using engine::Until;

// A lambda that captures a reference must not stand in a co_await statement: GCC 12 destroys it twice there.
namespace {

using Animator = AnimatorHelpers::Animator;

bool IsSettled(const Animator& animator) { return animator && !animator->IsInTransition(); }

Task<> CallBack(Animator animator, std::function<bool()> isDone, std::function<void()> onComplete) {
  Task<> wait = Until([animator, isDone] { return !animator || isDone(); });
  co_await wait;
  if (animator && onComplete) onComplete();
}

Task<> CallBackAfterNextState(Animator animator, std::function<void()> onComplete) {
  const AnimationId start = animator->StateId();
  Task<> next = Until([animator, start] { return !animator || (IsSettled(animator) && animator->StateId() != start); });
  co_await next;
  Task<> wait = CallBack(
      animator, [animator] { return IsSettled(animator) && animator->NormalizedTime() >= 1; }, onComplete);
  co_await wait;
}

bool IsThere(const Animator& animator) {
  if (!animator) Log::Error("Animator is null. Cannot wait for animation.");
  return static_cast<bool>(animator);
}

}  // namespace

Task<> AnimatorHelpers::WaitForAnyAnimationEndsAsync(Animator animator, CancellationToken token) {
  return Until([animator] { return IsSettled(animator) && animator->NormalizedTime() > 1; }, std::move(token));
}

Task<> AnimatorHelpers::WaitForAnimationEndsAsync(Animator animator, AnimationId animationName,
                                                  CancellationToken token) {
  return Until(
      [animator, animationName] {
        return IsSettled(animator) && animator->IsState(animationName) && animator->NormalizedTime() > 1;
      },
      std::move(token));
}

Task<> AnimatorHelpers::WaitForStateAsync(Animator animator, AnimationId stateName, CancellationToken token) {
  return Until([animator, stateName] { return IsSettled(animator) && animator->IsState(stateName); }, std::move(token));
}

Task<> AnimatorHelpers::WaitForAnyAnimationEndOrTransitionAsync(Animator animator, CancellationToken token) {
  const bool wasCancelled = co_await engine::Quiet(engine::NextFrame(token));
  if (wasCancelled) co_return;
  const AnimationId start = animator->StateId();
  Task<> wait = Until(
      [animator, start] {
        return !animator || animator->IsInTransition() || animator->StateId() != start ||
               animator->NormalizedTime() >= 1;
      },
      token);
  co_await wait;
}

Task<> AnimatorHelpers::PlayTriggerAwaitEnd(Animator animator, AnimationId trigger, CancellationToken token) {
  animator->SetTrigger(trigger);
  const engine::LinkedTokenSource linked(token, animator->DestroyToken());
  co_await WaitForAnyAnimationEndsAsync(animator, linked.Token());
}

Task<> AnimatorHelpers::PlayTriggerAwaitState(Animator animator, AnimationId trigger, AnimationId stateName,
                                              Moment checkAnimationAt, CancellationToken token) {
  animator->SetTrigger(trigger);
  co_await engine::NextFrame(token);
  animator->ResetTrigger(trigger);
  Task<> wait = Until([animator, stateName] { return animator->IsState(stateName) && animator->NormalizedTime() > 0; },
                      token, checkAnimationAt);
  co_await wait;
}

Task<> AnimatorHelpers::PlayTriggerAwaitClip(Animator animator, AnimationId trigger, std::string clip,
                                             Moment checkAnimationAt, CancellationToken token) {
  animator->SetTrigger(trigger);
  co_await engine::NextFrame(token);
  animator->ResetTrigger(trigger);
  Task<> wait = Until([animator, clip] { return animator->Clip() == clip; }, token, checkAnimationAt);
  co_await wait;
}

Task<> AnimatorHelpers::PlayAndAwaitAnimationByStateName(Animator animator, AnimationId trigger, AnimationId stateName,
                                                         Moment checkAnimationAt, CancellationToken token) {
  co_await PlayTriggerAwaitState(animator, trigger, stateName, checkAnimationAt, token);
  Task<> wait = Until([animator] { return animator->NormalizedTime() >= 1; }, token, checkAnimationAt);
  co_await wait;
}

Task<> AnimatorHelpers::PlayAndAwaitAnimationByTrigger(Animator animator, AnimationId trigger, std::string clip,
                                                       Moment checkAnimationAt, CancellationToken token) {
  co_await PlayTriggerAwaitClip(animator, trigger, std::move(clip), checkAnimationAt, token);
  Task<> wait = Until([animator] { return animator->NormalizedTime() >= 1; }, token, checkAnimationAt);
  co_await wait;
}

void AnimatorHelpers::WaitForAnyAnimation(Animator animator, std::function<void()> onComplete) {
  if (IsThere(animator)) CallBackAfterNextState(animator, std::move(onComplete)).Forget();
}

void AnimatorHelpers::WaitForSpecificAnimation(Animator animator, AnimationId animationName,
                                               std::function<void()> onComplete) {
  if (!IsThere(animator)) return;
  const auto hasPlayed = [animator, animationName] {
    return IsSettled(animator) && animator->IsState(animationName) && animator->NormalizedTime() >= 1;
  };
  CallBack(animator, hasPlayed, std::move(onComplete)).Forget();
}

}  // namespace game
