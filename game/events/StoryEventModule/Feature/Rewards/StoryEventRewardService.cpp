#include "game/events/StoryEventModule/Feature/Rewards/StoryEventRewardService.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"

namespace game {

StoryEventRewardService::Rewards StoryEventRewardService::GetRewards() const {
  const auto event = std::static_pointer_cast<const StoryEventModel>(_storyEventService.ActiveStoryEvent());
  if (!event || !event->IsCompleted() || _userProfile.Get<StoryEventData>().eventProgressData.isRewardReceived)
    return {};
  Rewards rewards = event->rewards;
  std::erase_if(rewards, [this](const auto& reward) { return !_rewardsService.IsRewardValid(reward.first); });
  return rewards;
}

StoryEventRewardService::Rewards StoryEventRewardService::Pay() {
  Rewards rewards = GetRewards();
  if (rewards.empty()) return {};
  const std::string source = "StoryEvent" + _storyEventService.ActiveStoryEvent()->eventName;
  if (!_rewardsService.CollectRewards(rewards, source)) return {};
  _userProfile.Change<StoryEventData>([](auto& data) { data.eventProgressData.isRewardReceived = true; });
  _giftAnalytics.SendGiftClaimedEvent(GiftPlacement::StoryEvent);
  return rewards;
}

Task<> StoryEventRewardService::GiveRewards(CancellationToken token) {
  const Rewards rewards = Pay();
  if (rewards.empty()) co_return;
  const NavigationOptions options = NavigationOptions({{kRewardsParameter, rewards}}).KeepMemory();
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::StoryEventRewardPopup, options, token);
}

}  // namespace game
