#pragma once

#include "engine/animation/Animator.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

// A closed box that opens and lets out its rewards. Its template is "Popups/Parts/RewardBox", with pictures of the
// event that hands them out.
class RewardBoxView final : public Component {
 public:
  void Bind(Fields& fields) override;

  // Puts them into the box, from left to right.
  void AddRewardViews(std::vector<Ref<BaseRewardView>> rewardViews);
  // Ends when the rewards have come out.
  Task<> UnboxAsync(CancellationToken token);
  // Ends when all of them have gone to the player.
  Task<> PlayRewardsClaimAnimationAsync(CancellationToken token);

 private:
  void OnStartShowingGift();

  Ref<engine::Animator> animator;
  Ref<SceneObject> rewardPanel;
  std::vector<Ref<BaseRewardView>> _rewardViews;

  static inline const ComponentClass<RewardBoxView> registered;
};

}  // namespace game
