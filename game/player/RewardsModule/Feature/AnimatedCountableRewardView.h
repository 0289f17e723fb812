#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

class AnimatedCountableRewardView final : public BaseRewardView {
 public:
  void Bind(engine::Fields& fields) override;

  void SetRewardAmount(int amount) override;
  void ShowRewardAmount(bool isOn) override;
  void ShowShine(bool isOn) override;
  void Show() override { animator->SetTrigger("Show"); }
  engine::Task<> ClaimAsync(engine::CancellationToken token) override;

 private:
  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Text> amountText;    // may be absent
  engine::Ref<engine::SceneObject> shine;  // the same

  static inline const engine::ComponentClass<AnimatedCountableRewardView> registered;
};

}  // namespace game
