#pragma once

#include "content/HolidayStoryEventCollection.pb.h"
#include "game/events/StoryEventModule/Feature/Services/BaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IHolidayStoryEventItemProvider.h"
#include "game/events/StoryEventModule/Infrastructure/ILevelCollectiblesService.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"

namespace game {

// Holidays have their dates, and items that ordinary levels bring and their own levels cost. The content may have one
// again and again with later dates; each player meets it once.
class HolidayStoryEventService final
    : public StoryEventServiceWithRecords<HolidayStoryEventData, HolidayStoryEventLevelProgressData>,
      public IHolidayStoryEventService,
      public ILevelCollectiblesService {
 public:
  HolidayStoryEventService(StoryEventServices& services, const HolidayStoryEventCollection& events,
                           IHolidayStoryEventAnalytics& analytics, ICurrencyManager& currencies,
                           IHolidayStoryEventItemProvider& freeItems);

  std::shared_ptr<const HolidayStoryEventModel> ActiveHolidayEvent() const override {
    return std::static_pointer_cast<const HolidayStoryEventModel>(ActiveStoryEvent());
  }
  std::string InLevelCurrencyId() const override;
  void ExtendEventTime(int additionalDays) override;
  int64_t GetTimeToNextEvent() const override;
  int ExtensionPopupTimeToNextEvent() const override;
  bool CanCollectCollectibles() const override;
  int GetItemsCountForLevelType(LevelType levelType) const override;
  bool HasUnlimitedItem() const override;

  bool CanShowCollectibles() const override { return CanCollectCollectibles(); }
  int ItemsOnLevel(LevelType levelType) const override {
    return CanCollectCollectibles() ? GetItemsCountForLevelType(levelType) : 0;
  }

 protected:
  Content ReadContent() const override;
  // The one that ends when the player's does, or else the latest that has begun.
  std::shared_ptr<BaseStoryEventModel> ChooseStored(
      const std::vector<std::shared_ptr<BaseStoryEventModel>>& events) const override;
  bool IsStoredName(const std::string& name) const override;
  bool CanBeNext(const BaseStoryEventModel& event) const override;
  bool IsMissed() const override;
  int64_t EndTimeOfNewEvent() const override;
  void OnInProgress() override { _freeItems.Initialize(*ActiveHolidayEvent()); }
  void OnEnded() override { _freeItems.StopTimer(); }
  void OnReset() override;

 private:
  const HolidayStoryEventCollection& _events;
  ICurrencyManager& _currencies;
  IHolidayStoryEventItemProvider& _freeItems;
};

}  // namespace game
