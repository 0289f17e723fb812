#pragma once

#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"

namespace game {

// Gives some holiday items for free, again and again.
class IHolidayStoryEventItemProvider {
 public:
  virtual ~IHolidayStoryEventItemProvider() = default;
  // Once a second while the player has to wait, with the seconds left.
  Event<int64_t> OnTimerUpdated;

  virtual bool IsFreeItemAvailable() const = 0;
  // Whether the event has free items at all.
  virtual bool IsFreeItemCanBeReceived() const = 0;
  virtual int64_t TimeLeft() const = 0;
  // False where it is too early. The level is the event's next one, for analytics.
  virtual bool TryGiveItem(int eventLevel, const std::string& eventLevelId) = 0;
  virtual void Initialize(const HolidayStoryEventModel& holidayStoryEvent) = 0;
  virtual void StopTimer() = 0;
};

}  // namespace game
