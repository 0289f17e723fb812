#pragma once

#include "game/base/Helpers/Infrastructure/AnimationEventsReceiver.h"
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

// A lock with one part, or with two that open one by one.
class LockerView final : public BaseBlockerView {
 public:
  static constexpr const char* LockerCompletionEvent = "LockerCompleted";

  void SetDotsAmount(int amount);
  void SetSingleLockerIdle() { animator->SetTrigger("IdleOnePart"); }
  void SetDoubleLockerIdle() { animator->SetTrigger("IdleTwoParts"); }
  void CompleteLeftSide() { animator->SetTrigger("LeftPartOpening"); }
  void CompleteRightSide() { animator->SetTrigger("RightPartOpening"); }

  Task<> CompleteLeftSideAsync(CancellationToken token) { return PlayAsync("LeftPartOpening", token); }
  Task<> CompleteRightSideAsync(CancellationToken token) { return PlayAsync("RightPartOpening", token); }
  Task<> CompleteSingleLockerAsync(CancellationToken token) { return PlayAsync("OnePartOpening", token); }
  Task<> CompleteDoubleLockerAsync(CancellationToken token) { return PlayAsync("BlockerUnlock", token); }
  // Ends when the opening lock no longer holds its letter, some time before the animation is over.
  Task<> WaitCompletionEventAsync(CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Ref<AnimationEventsReceiver> animationEventsReceiver;
  std::vector<Ref<SceneObject>> dots;

  static inline const ComponentClass<LockerView> registered;
};

}  // namespace game
