#include "game/events/DailyChallengeModule/Feature/DailyChallengeAnalytics.h"

namespace game {

std::string ToAnalyticsValue(CalendarShownReason reason) {
  switch (reason) {
    case CalendarShownReason::LobbyButton:
      return "lobby button";
    case CalendarShownReason::AfterLevelComplete:
      return "win auto";
  }
  return "unknown";
}

std::string ToAnalyticsValue(CalendarActionType actionType) {
  switch (actionType) {
    case CalendarActionType::StartActualDay:
      return "start actual day";
    case CalendarActionType::StartPreviousDay:
      return "start previous day";
    case CalendarActionType::Exit:
      return "exit";
    case CalendarActionType::Continue:
      return "continue";
  }
  return "unknown";
}

void DailyChallengeAnalytics::SendCalendarShownEvent(CalendarShownReason reason, bool isTodayChallengeActive) {
  Send("calendar shown", {{"challenge active", isTodayChallengeActive}, {"reason", ToAnalyticsValue(reason)}});
}

void DailyChallengeAnalytics::SendPictureOpenEvent(bool isActualMonth) {
  Send("picture open", {{"actual month", isActualMonth}});
}

void DailyChallengeAnalytics::SendCalendarActionEvent(CalendarActionType actionType,
                                                      const std::string& currentLevelId) {
  AnalyticsParameters parameters = {{"result", ToAnalyticsValue(actionType)}};
  if (!currentLevelId.empty()) parameters["level id gameplay"] = currentLevelId;
  Send("calendar action", parameters);
}

void DailyChallengeAnalytics::Send(const std::string& event, const AnalyticsParameters& own) {
  AnalyticsParameters parameters = own;
  _activeLevelAnalytics.AddActiveLevelParameters(parameters);
  _analytics.SendEvent(event, parameters);
}

}  // namespace game
