#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

// Why the calendar is shown.
enum class CalendarShownReason { LobbyButton = 0, AfterLevelComplete = 1 };
// What the player does there.
enum class CalendarActionType { StartActualDay = 0, StartPreviousDay = 1, Exit = 2, Continue = 3 };

std::string ToAnalyticsValue(CalendarShownReason reason);
std::string ToAnalyticsValue(CalendarActionType actionType);

class DailyChallengeAnalytics final {
 public:
  DailyChallengeAnalytics(IAnalytics& analytics, IActiveLevelAnalytics& activeLevelAnalytics)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics) {}

  void SendCalendarShownEvent(CalendarShownReason reason, bool isTodayChallengeActive);
  // A month is complete: the present one or another.
  void SendPictureOpenEvent(bool isActualMonth);
  // The id is that of the daily level in progress, or empty.
  void SendCalendarActionEvent(CalendarActionType actionType, const std::string& currentLevelId);

 private:
  void Send(const std::string& event, const AnalyticsParameters& own);

  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
};

}  // namespace game
