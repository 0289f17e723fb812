#pragma once

#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"

namespace game {

class IStoryEventLevelService {
 public:
  virtual ~IStoryEventLevelService() = default;
  // How many levels are done of the chapter that the player is in, or of the last one where that has just begun.
  virtual int GetLastCompletedChapterLevelNumber() const = 0;
};

class IHolidayStoryEventLevelManager {
 public:
  virtual ~IHolidayStoryEventLevelManager() = default;
  // The holiday items that the event's current level costs.
  virtual int GetLevelPrice(const HolidayStoryEventModel& activeStoryEvent) const = 0;
};

}  // namespace game
