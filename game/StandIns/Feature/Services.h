/*
 * Answers for the story events as if none were running. NoEvent gives the replies that event
 * services share, and HolidayEvent builds on it but lets a script switch an event on. A scripted
 * item count above zero turns on its model, its currency and its collectibles together.
 */
#pragma once

#include "engine/platform/StandIn.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IHolidayStoryEventAnalytics.h"
#include "game/events/StoryEventModule/Infrastructure/ILevelCollectiblesService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"

// Events and outside services, as if there were none.
namespace game::stand_ins {

// Service must declare these methods as virtual, or the override marks stop the build.
template <class Service>
struct NoEvent : Service {
  Task<> Initialize(CancellationToken) override { return CompletedTask(); }
  std::shared_ptr<const BaseStoryEventModel> ActiveStoryEvent() const override { return nullptr; }
  const ReactiveProperty<StoryEventState>& State() const override { return state; }
  void TryActivateNextAvailableEvent() override {}
  Task<> TryPreloadResourcesAsync(CancellationToken) override { return CompletedTask(); }
  // Nothing here changes it, so it keeps its default. It is a member because State returns a
  // reference that has to stay valid.
  ReactiveProperty<StoryEventState> state;
};

// Gives 1 whatever has been played.
struct StoryEventLevels final : IStoryEventLevelService {
  int GetLastCompletedChapterLevelNumber() const override { return 1; }
};

// A script can have one: "HolidayEvent.ItemsOnLevel" says how many sweets lie on the letters of a level,
// "HolidayEvent.LevelPrice" how many the event's own levels cost, and "HolidayEvent.Group" which asset group is the
// event's.
struct HolidayEvent final : NoEvent<IHolidayStoryEventService>,
                            engine::StandIn,
                            ILevelCollectiblesService,
                            IHolidayStoryEventAnalytics,
                            IHolidayStoryEventLevelManager {
  HolidayEvent() : StandIn("HolidayEvent") {}
  // Builds a new model at each call from the script's values, so two calls give different pointers
  // for the same event.
  std::shared_ptr<const BaseStoryEventModel> ActiveStoryEvent() const override {
    if (!CanCollectCollectibles()) return nullptr;
    const auto event = std::make_shared<HolidayStoryEventModel>();
    event->eventName = "Halloween";
    event->remoteResourcesGroup = Scripted("Group", std::string());
    return event;
  }
  // The switch for the whole event: a scripted 3 gives a model, a currency id and 3 items for each
  // level type, while the default 0 gives null, an empty id and no items.
  bool CanCollectCollectibles() const override { return Scripted("ItemsOnLevel", 0) > 0; }
  std::string InLevelCurrencyId() const override { return CanCollectCollectibles() ? "Hallowin_HE_currency" : ""; }
  int GetItemsCountForLevelType(LevelType) const override { return Scripted("ItemsOnLevel", 0); }
  bool CanShowCollectibles() const override { return CanCollectCollectibles(); }
  // Two interfaces ask for the same number under different names; forwarding keeps the answers
  // equal.
  int ItemsOnLevel(LevelType levelType) const override { return GetItemsCountForLevelType(levelType); }
  void AddHolidayLevelStartParameters(AnalyticsParameters&, LevelType) override {}
  void AddHolidayLevelOverParameters(AnalyticsParameters&, int) override {}
  // The price is 5 unless scripted, whether or not the event is on.
  int GetLevelPrice(const HolidayStoryEventModel&) const override { return Scripted("LevelPrice", 5); }
};

}  // namespace game::stand_ins
