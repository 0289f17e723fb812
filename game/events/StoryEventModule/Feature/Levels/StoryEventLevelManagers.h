#pragma once

#include "content/HolidayStoryEventLevelsCollection.pb.h"
#include "content/StoryEventLevelsCollection.pb.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/levels/JourneyCoreModule/Infrastructure/EventLevelManager.h"

namespace game {

// The levels of an album, one after another. `Item` is the content's message for one of them.
template <class Item, class InPlay, class Totals, class Interface>
class BaseStoryEventLevelManager : public EventLevelManager<InPlay, Totals, Interface> {
  using Base = EventLevelManager<InPlay, Totals, Interface>;

 public:
  StoryEventType EventType() const override { return _eventType; }
  bool IsSupportedLevelType(LevelType levelType) const override { return levelType == _levelType; }
  TimeControllerType ActiveLevelTimeController() const override {
    return TimeControllerType::ActiveStoryEventLevelGameplay;
  }
  AdPlacementTrigger LevelCompleteAdPlacementTrigger() const override { return _adPlacementTrigger; }

  std::string GetActiveLevelId() const override {
    const auto event = _event.ActiveStoryEvent();
    if (!event || event->IsCompleted()) return "";
    const Item* const item = CurrentItem();
    return item ? this->Services().localization.GetLevelId(*item, this->Services().settings.LanguageCode()) : "";
  }
  std::shared_ptr<LevelModel> CreateCurrentLevel(bool paidEntry) override {
    std::shared_ptr<LevelModel> level = Base::CreateCurrentLevel(paidEntry);
    RememberTime();
    return level;
  }
  std::shared_ptr<LevelModel> LoadCurrentLevel() override {
    std::shared_ptr<LevelModel> level = Base::LoadCurrentLevel();
    RememberTime();
    return level;
  }
  void CompleteLevel(int) override { _levels.CompleteActiveLevel(); }

 protected:
  BaseStoryEventLevelManager(EventLevelServices& services, const IBaseStoryEventService& event,
                             IStoryEventLevelService& levels, ITimeProviderSwitcher& clock, StoryEventType eventType,
                             LevelType levelType, AdPlacementTrigger adPlacementTrigger)
      : Base(services),
        _event(event),
        _levels(levels),
        _clock(clock),
        _eventType(eventType),
        _levelType(levelType),
        _adPlacementTrigger(adPlacementTrigger) {}

  std::shared_ptr<LevelModel> Build(bool paidEntry) override {
    return this->BuildFrom(CurrentItem(), _levelType, paidEntry);
  }

 private:
  const Item* CurrentItem() const {
    return this->Services().localization.template GetLevel<Item>(this->Services().settings.LanguageCode(),
                                                                 _levels.GetActiveLevelIndex() + 1);
  }
  void RememberTime() {
    const int64_t now = _clock.UnixNow();
    this->Services().profile.template Change<Totals>(
        [now](Totals& totals) { totals.eventProgressData.levelPlayedLastTime = now; });
  }

  const IBaseStoryEventService& _event;
  IStoryEventLevelService& _levels;
  ITimeProviderSwitcher& _clock;
  const StoryEventType _eventType;
  const LevelType _levelType;
  const AdPlacementTrigger _adPlacementTrigger;
};

class StoryEventLevelManager final
    : public BaseStoryEventLevelManager<content::StoryEventLevelsItem, StoryEventLevelProgressData, StoryEventData,
                                        IStoryEventLevelManager> {
 public:
  StoryEventLevelManager(EventLevelServices& services, IStoryEventService& event,
                         engine::Id<StoryEventType::Story, IStoryEventLevelService> levels,
                         ITimeProviderSwitcher& clock)
      : BaseStoryEventLevelManager(services, event, levels, clock, StoryEventType::Story, LevelType::StoryEvent,
                                   AdPlacementTrigger::StoryEventLevelComplete) {}
};

// Each level has its price. The album asks for it; a new try is free.
class HolidayStoryEventLevelManager final
    : public BaseStoryEventLevelManager<content::HolidayStoryEventLevelsItem, HolidayStoryEventLevelProgressData,
                                        HolidayStoryEventData, IHolidayStoryEventLevelManager> {
 public:
  HolidayStoryEventLevelManager(EventLevelServices& services, IHolidayStoryEventService& event,
                                engine::Id<StoryEventType::Holiday, IStoryEventLevelService> levels,
                                ITimeProviderSwitcher& clock)
      : BaseStoryEventLevelManager(services, event, levels, clock, StoryEventType::Holiday,
                                   LevelType::HolidayStoryEvent, AdPlacementTrigger::HolidayStoryEventLevelComplete),
        _holidayEvent(event) {}

  bool IsItemsEnoughToStartLevel(const HolidayStoryEventModel& activeStoryEvent,
                                 const StoryEventChapterModel& chapterModel, int eventItemsCount,
                                 int& itemsToStartLevel) const override;
  bool CanStartCurrentLevel(const HolidayStoryEventModel& activeStoryEvent, int eventItemsCount,
                            int& itemsToStartLevel) const override;
  void SetNextLevelPaid() override;
  void OnReturnToLobby() override {
    if (IsLevelInProgress()) RejectLevel();
  }
  int GetLevelPrice(const HolidayStoryEventModel& activeStoryEvent) const override;

 private:
  const IHolidayStoryEventService& _holidayEvent;
};

}  // namespace game
