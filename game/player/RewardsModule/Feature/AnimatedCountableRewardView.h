#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

class AnimatedCountableRewardView final : public BaseRewardView {
 public:
  void Bind(Fields& fields) override;

  void SetRewardAmount(int amount) override;
  void ShowRewardAmount(bool isOn) override;
  void ShowShine(bool isOn) override;
  void Show() override { animator->SetTrigger("Show"); }
  Task<> ClaimAsync(CancellationToken token) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> amountText;  // may be absent
  Ref<SceneObject> shine;        // the same

  static inline const ComponentClass<AnimatedCountableRewardView> registered;
};

}  // namespace game
