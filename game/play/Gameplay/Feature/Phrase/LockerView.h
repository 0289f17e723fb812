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

  engine::Task<> CompleteLeftSideAsync(engine::CancellationToken token) { return PlayAsync("LeftPartOpening", token); }
  engine::Task<> CompleteRightSideAsync(engine::CancellationToken token) {
    return PlayAsync("RightPartOpening", token);
  }
  engine::Task<> CompleteSingleLockerAsync(engine::CancellationToken token) {
    return PlayAsync("OnePartOpening", token);
  }
  engine::Task<> CompleteDoubleLockerAsync(engine::CancellationToken token) {
    return PlayAsync("BlockerUnlock", token);
  }
  // Ends when the opening lock no longer holds its letter, some time before the animation is over.
  engine::Task<> WaitCompletionEventAsync(engine::CancellationToken token);

  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<AnimationEventsReceiver> animationEventsReceiver;
  std::vector<engine::Ref<engine::SceneObject>> dots;

  static inline const engine::ComponentClass<LockerView> registered;
};

}  // namespace game
