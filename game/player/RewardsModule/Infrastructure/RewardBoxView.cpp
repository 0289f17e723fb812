#include "game/player/RewardsModule/Infrastructure/RewardBoxView.h"

#include "engine/templates/Fields.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void RewardBoxView::Bind(Fields& fields) {
  fields("animator", animator)("rewardPanel", rewardPanel);
  fields("OnStartShowingGift", this, &RewardBoxView::OnStartShowingGift);
}

void RewardBoxView::AddRewardViews(std::vector<Ref<BaseRewardView>> rewardViews) {
  for (const auto& view : rewardViews) view->Owner().SetParent(rewardPanel, false);
  _rewardViews = std::move(rewardViews);
}

Task<> RewardBoxView::UnboxAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Unbox", std::move(token));
}

Task<> RewardBoxView::PlayRewardsClaimAnimationAsync(CancellationToken token) {
  std::vector<Task<>> claims;
  for (const auto& view : _rewardViews) claims.push_back(view->ClaimAsync(token));
  return engine::WhenAll(std::move(claims));
}

void RewardBoxView::OnStartShowingGift() {
  for (const auto& view : _rewardViews) view->Show();
}

}  // namespace game
