/*
 * Holds the profile's state for both kinds of event in plain structs, with no logic beyond a few
 * derived flags. One record for each kind keeps totals over its events and, nested in it, the
 * progress in the current one; the level in play has a record apart from these. Describe templates
 * pass the stored fields to a visitor under string names. The base structs for progress and totals
 * have none, so the derived ones list the inherited fields themselves.
 */
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/levels/LevelsModule/Infrastructure/LevelProgressData.h"

// What the profile keeps of events. Times are Unix seconds, 0 where there is none yet.
namespace game {

// The event that the player is in.
struct BaseStoryEventProgressData {
  // The name alone decides, so an event can exist before it starts: with a name set and
  // eventEndTime still 0, this is true and IsEventStarted is false.
  bool IsEventExists() const { return !eventName.empty(); }
  // Does not look at the clock, so it stays true after the end time has passed, for as long as
  // that time is stored.
  bool IsEventStarted() const { return eventEndTime > 0; }

  std::string eventName;
  int levelsCompleted = 0;
  int64_t eventEndTime = 0;
  int64_t levelPlayedLastTime = 0;
  bool isFullStoryViewed = false;
  int journeyLevelsCompletedOnStart = 0;
};

// All events of a kind.
struct BaseStoryEventData {
  std::vector<std::string> completedEvents;
  int totalLevelsAttempts = 0;
  int totalLevelsCompleted = 0;
  bool albumPageShown = false;
};

struct StoryEventProgressData : BaseStoryEventProgressData {
  bool isRewardReceived = false;

  // A new field, here or in the base, must be added to this list too, or the visitor does not see
  // it.
  template <class Fields>
  void Describe(Fields& fields) {
    fields("eventName", eventName)("levelsCompleted", levelsCompleted)("eventEndTime", eventEndTime);
    fields("levelPlayedLastTime", levelPlayedLastTime)("isFullStoryViewed", isFullStoryViewed);
    fields("journeyLevelsCompletedOnStart", journeyLevelsCompletedOnStart)("isRewardReceived", isRewardReceived);
    // Both flags follow from fields listed above, so they go in as computed values, with no member
    // behind them.
    fields.Derived("IsEventExists", IsEventExists());
    fields.Derived("IsEventStarted", IsEventStarted());
  }
};

struct StoryEventData : BaseStoryEventData {
  int64_t lastEventEndTime = 0;
  StoryEventProgressData eventProgressData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("completedEvents", completedEvents)("totalLevelsAttempts", totalLevelsAttempts);
    fields("totalLevelsCompleted", totalLevelsCompleted)("lastEventEndTime", lastEventEndTime);
    fields("albumPageShown", albumPageShown)("eventProgressData", eventProgressData);
  }
};

struct HolidayStoryEventProgressData : BaseStoryEventProgressData {
  // Marks where payment goes on: with 2 here and chapter 4 complete, chapters 3 and 4 are due.
  int lastChapterRewardReceived = 0;  // the number of the last chapter that was paid
  int lastPaidLevel = 0;              // the player has paid for so many of the album's levels
  int64_t freeItemReceivedTimestamp = 0;
  bool isTutorialRewardReceived = false;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("eventName", eventName)("levelsCompleted", levelsCompleted);
    fields("lastChapterRewardReceived", lastChapterRewardReceived)("eventEndTime", eventEndTime);
    fields("levelPlayedLastTime", levelPlayedLastTime)("isFullStoryViewed", isFullStoryViewed);
    fields("journeyLevelsCompletedOnStart", journeyLevelsCompletedOnStart);
    fields("freeItemReceivedTimestamp", freeItemReceivedTimestamp);
    fields("isTutorialRewardReceived", isTutorialRewardReceived)("lastPaidLevel", lastPaidLevel);
    fields.Derived("IsEventExists", IsEventExists());
    fields.Derived("IsEventStarted", IsEventStarted());
  }
};

struct HolidayStoryEventData : BaseStoryEventData {
  HolidayStoryEventProgressData eventProgressData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("completedEvents", completedEvents)("totalLevelsAttempts", totalLevelsAttempts);
    fields("totalLevelsCompleted", totalLevelsCompleted)("albumPageShown", albumPageShown);
    fields("eventProgressData", eventProgressData);
  }
};

// The one level of an event in play.
struct BaseStoryEventLevelProgressData {
  bool IsLevelInProgress() const { return levelProgressData.IsLevelInProgress(); }

  int levelAttempts = 0;
  LevelProgressData levelProgressData;

  // Sits in the base this time, as the two kinds below add no fields and can share it.
  template <class Fields>
  void Describe(Fields& fields) {
    fields("levelAttempts", levelAttempts)("levelProgressData", levelProgressData);
    fields.Derived("IsLevelInProgress", IsLevelInProgress());
  }
};
struct StoryEventLevelProgressData : BaseStoryEventLevelProgressData {};
struct HolidayStoryEventLevelProgressData : BaseStoryEventLevelProgressData {};

}  // namespace game
