#pragma once

#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelTypeManager.h"

namespace game {

// Counts the levels of the active event. Each kind of event has its own:
//   Id<StoryEventType::Holiday, IStoryEventLevelService> levelService
class IStoryEventLevelService {
 public:
  virtual ~IStoryEventLevelService() = default;
  // The next level's place in the collection, counted from 0, and its number within the event, from 1.
  virtual int GetActiveLevelIndex() const = 0;
  virtual int GetActiveLevelNumber() const = 0;
  virtual void CompleteActiveLevel() = 0;
  // How many levels are done of the chapter that the player is in, or of the last one where that has just begun.
  virtual int GetLastCompletedChapterLevelNumber() const = 0;
  // For testers: as if so many levels of this chapter and all before it were won.
  virtual void SetCompleteLevelsForActiveChapter(int chapterNumber, int completedLevels) = 0;
  // When a level of the event was last begun or continued, in Unix seconds.
  virtual int64_t GetLastLevelSessionTime() const = 0;
  virtual int GetJourneyLevelsCompletedDuringEvent() const = 0;
};

// The levels of an event as the game plays them.
class IStoryEventLevelManager : public ILevelTypeManager {
 public:
  virtual StoryEventType EventType() const = 0;
  // The text id of the next level; empty where there is none.
  virtual std::string GetActiveLevelId() const = 0;
};

// Those of a holiday cost items, once for each level.
class IHolidayStoryEventLevelManager : public IStoryEventLevelManager {
 public:
  // Whether so many items are enough for the chapter's next level, and what that costs.
  virtual bool IsItemsEnoughToStartLevel(const HolidayStoryEventModel& activeStoryEvent,
                                         const StoryEventChapterModel& chapterModel, int eventItemsCount,
                                         int& itemsToStartLevel) const = 0;
  // The same for the chapter in progress; false without one.
  virtual bool CanStartCurrentLevel(const HolidayStoryEventModel& activeStoryEvent, int eventItemsCount,
                                    int& itemsToStartLevel) const = 0;
  // Whoever takes the price for the next level says so, as the game may end before that begins.
  virtual void SetNextLevelPaid() = 0;
  virtual void OnReturnToLobby() = 0;
  // The price of the next level, whether or not it is paid; 0 where there is none.
  virtual int GetLevelPrice(const HolidayStoryEventModel& activeStoryEvent) const = 0;
};

}  // namespace game
