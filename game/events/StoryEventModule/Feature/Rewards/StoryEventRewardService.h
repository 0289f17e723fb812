#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventRewardService.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/player/RewardsModule/Infrastructure/IRewardsService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class StoryEventRewardService final : public Object,
                                      public IStoryEventRewardService,
                                      public engine::IInitializable,
                                      public engine::IDisposable {
 public:
  StoryEventRewardService(IStoryEventService& storyEventService, IUserProfile& userProfile,
                          IRewardsService& rewardsService, INavigation& navigation,
                          IGiftActivityAnalytics& giftAnalytics)
      : _storyEventService(storyEventService),
        _userProfile(userProfile),
        _rewardsService(rewardsService),
        _navigation(navigation),
        _giftAnalytics(giftAnalytics) {}

  void Initialize() override {
    _ending = _storyEventService.Ending.Subscribe([this] { Pay(); });
  }
  void Dispose() override { _ending.Unsubscribe(); }
  bool HasUnclaimedRewards() const override { return !GetRewards().empty(); }
  Task<> GiveRewards(CancellationToken token) override;

 private:
  using Rewards = std::map<std::string, int>;

  // What is due.
  Rewards GetRewards() const;
  // What the player got.
  Rewards Pay();

  IStoryEventService& _storyEventService;
  IUserProfile& _userProfile;
  IRewardsService& _rewardsService;
  INavigation& _navigation;
  IGiftActivityAnalytics& _giftAnalytics;
  Subscription _ending;
};

}  // namespace game
