#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventAnalytics.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventRewardService.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class HolidayStoryEventItemsRecalculationService final : public Object,
                                                         public IHolidayStoryEventItemsRecalculationService {
 public:
  HolidayStoryEventItemsRecalculationService(IHolidayStoryEventService& storyEventService, INavigation& navigation,
                                             IUserProfile& userProfile, ICurrencyManager& currencyManager,
                                             IBoosterInventoryManager& boosterInventoryManager,
                                             IHolidayStoryEventAnalytics& analytics)
      : _storyEventService(storyEventService),
        _navigation(navigation),
        _userProfile(userProfile),
        _currencyManager(currencyManager),
        _boosterInventoryManager(boosterInventoryManager),
        _analytics(analytics) {}

  Task<> ExchangeItemsIntoBoosters(CancellationToken token) override;
  // The same, but nobody sees it. How many lamps there were.
  int Exchange();

 private:
  int CalculateBoostersAmount(const HolidayStoryEventModel& event, int itemsAmount) const;
  double GetExchangeRate(const HolidayStoryEventModel& event) const;

  IHolidayStoryEventService& _storyEventService;
  INavigation& _navigation;
  IUserProfile& _userProfile;
  ICurrencyManager& _currencyManager;
  IBoosterInventoryManager& _boosterInventoryManager;
  IHolidayStoryEventAnalytics& _analytics;
};

}  // namespace game
