#pragma once

#include "game/events/StoryEventModule/Feature/Rewards/HolidayStoryEventItemsRecalculationService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/player/RewardsModule/Infrastructure/IRewardsService.h"

namespace game {

// Pays the items that lie on letters, too, whenever a level is won.
class HolidayStoryEventRewardService final : public Object,
                                             public IHolidayStoryEventRewardService,
                                             public engine::IInitializable,
                                             public engine::IDisposable {
 public:
  HolidayStoryEventRewardService(IHolidayStoryEventService& storyEventService, ILevelManager& levelManager,
                                 ICurrencyManager& currencyManager, IUserProfile& userProfile, INavigation& navigation,
                                 IRewardsService& rewardsService, IGiftActivityAnalytics& giftAnalytics,
                                 IHolidayStoryEventAnalytics& analytics,
                                 engine::Id<StoryEventType::Holiday, IStoryEventLevelService> levelService,
                                 IHolidayStoryEventLevelManager& eventLevelManager,
                                 HolidayStoryEventItemsRecalculationService& exchange)
      : _storyEventService(storyEventService),
        _levelManager(levelManager),
        _currencyManager(currencyManager),
        _userProfile(userProfile),
        _navigation(navigation),
        _rewardsService(rewardsService),
        _giftAnalytics(giftAnalytics),
        _analytics(analytics),
        _levelService(levelService),
        _eventLevelManager(eventLevelManager),
        _exchange(exchange) {}

  void Initialize() override;
  void Dispose() override;
  bool HasUnclaimedRewards() const override;
  Task<> GiveRewards(CancellationToken token) override;
  Rewards GetRewardsForChapter(int lastChapterRewardReceived, int lastCompleteChapter) const override;
  Task<> GiveCompletedChapterRewards(int chapterNumber, Rewards rewards, CancellationToken token) override;
  Task<> GiveRewardsForTutorialComplete(CancellationToken token) override;

 private:
  void PayItemsOf(LevelType levelType);
  bool PayChapters(int chapterNumber, const Rewards& rewards);
  void PayAtTheEnd();
  bool CanExchange() const;
  int LastCompletedChapter() const;
  int LastPaidChapter() const;
  void Report(GiftPlacement placement, const Rewards& rewards);
  Task<> Show(Route popup, Rewards rewards, CancellationToken token);

  IHolidayStoryEventService& _storyEventService;
  ILevelManager& _levelManager;
  ICurrencyManager& _currencyManager;
  IUserProfile& _userProfile;
  INavigation& _navigation;
  IRewardsService& _rewardsService;
  IGiftActivityAnalytics& _giftAnalytics;
  IHolidayStoryEventAnalytics& _analytics;
  IStoryEventLevelService& _levelService;
  IHolidayStoryEventLevelManager& _eventLevelManager;
  HolidayStoryEventItemsRecalculationService& _exchange;
  Subscription _completions, _ending;
};

}  // namespace game
