/*
 * Bundles what the screens of an event work with, so that one popup template can serve both kinds.
 * StoryTools and HolidayTools fill the common references from their own interfaces, and a screen
 * sees them through the StoryEventTools base. StoryEventScreen takes the active event once, when
 * it is built, and loads its assets by that event's group.
 */
#pragma once

#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventAnalytics.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventRewardService.h"
#include "game/online/RemoteResourcesModule/Infrastructure/RemoteResourcePopup.h"

namespace game {

// What the screens of an event need of it. Each kind of event has its own.
struct StoryEventTools {
  // The derived constructors fill these by position, so a change of order here has to be made
  // there too.
  IRemoteResourcesGroupProvider& groups;
  IBaseStoryEventService& event;
  IStoryEventLevelService& levels;
  IStoryEventLevelManager& levelManager;
  IBaseStoryEventRewardService& rewards;
  IBaseStoryEventAnalytics& analytics;
};

struct StoryTools final : StoryEventTools {
  static constexpr char kExtraDayPlacement[] = "story event extend time";  // the name of its ad

  StoryTools(IRemoteResourcesGroupProvider& groups, IStoryEventService& event,
             engine::Id<StoryEventType::Story, IStoryEventLevelService> levels,
             std::vector<IStoryEventLevelManager*> levelManagers, IStoryEventRewardService& rewards,
             IStoryEventAnalytics& analytics)
      : StoryEventTools{groups, event, levels, Of(StoryEventType::Story, levelManagers), rewards, analytics} {}

 private:
  static IStoryEventLevelManager& Of(StoryEventType type, const std::vector<IStoryEventLevelManager*>& managers) {
    // The projection calls EventType() on each manager. The first star turns the iterator into a
    // pointer, the second that pointer into the manager. The list must hold a manager of the
    // wanted type.
    return **std::ranges::find(managers, type, &IStoryEventLevelManager::EventType);
  }
};

struct HolidayTools final : StoryEventTools {
  static constexpr char kExtraDayPlacement[] = "holiday extra day";

  HolidayTools(IRemoteResourcesGroupProvider& groups, IHolidayStoryEventService& event,
               engine::Id<StoryEventType::Holiday, IStoryEventLevelService> levels,
               IHolidayStoryEventLevelManager& levelManager, IHolidayStoryEventRewardService& rewards,
               IHolidayStoryEventAnalytics& analytics)
      : StoryEventTools{groups, event, levels, levelManager, rewards, analytics},
        holiday(event),
        holidayLevels(levelManager),
        holidayRewards(rewards),
        holidayAnalytics(analytics) {}

  // The same objects as in the base, under their holiday interfaces. The service and analytics
  // interfaces inherit their bases virtually, so a static_cast could not lead back from the base
  // references.
  IHolidayStoryEventService& holiday;
  IHolidayStoryEventLevelManager& holidayLevels;
  IHolidayStoryEventRewardService& holidayRewards;
  IHolidayStoryEventAnalytics& holidayAnalytics;
};

// Base of the popups of an event. They keep the event that they were opened for, and come with its assets.
template <class View, class Answer = void>
class StoryEventScreen : public RemoteResourcePopup<View, Answer> {
 protected:
  StoryEventScreen(PopupServices& services, StoryEventTools& tools, PopupStyle style)
      : RemoteResourcePopup<View, Answer>(services, tools.groups, std::move(style)),
        _tools(tools),
        _event(tools.event.ActiveStoryEvent()) {}

  std::string RemoteResourcesGroup() const override {
    // A screen can be built without an active event; the lack of one shows here. StoryEvent()
    // makes no such check and needs an event.
    if (!_event) throw std::logic_error("There is no event to show");
    return _event->remoteResourcesGroup;
  }
  StoryEventTools& Tools() const { return _tools; }
  const BaseStoryEventModel& StoryEvent() const { return *_event; }

 private:
  StoryEventTools& _tools;
  // Shared ownership keeps the event valid while the popup is open, even after the service has
  // moved on to another.
  const std::shared_ptr<const BaseStoryEventModel> _event;
};

}  // namespace game
