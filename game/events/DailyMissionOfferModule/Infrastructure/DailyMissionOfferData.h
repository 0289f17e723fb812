#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace game {

struct GoalData {
  std::string goalType;
  int goalProgress = 0;
  int goalTarget = 0;
  int goalPending = 0;  // earned, but not shown to the player yet

  bool IsGoalCompleted() const { return goalPending + goalProgress >= goalTarget; }

  template <class Fields>
  void Describe(Fields& fields) {
    fields("goalType", goalType)("goalProgress", goalProgress)("goalTarget", goalTarget)("goalPending", goalPending);
    fields.Derived("IsGoalCompleted", IsGoalCompleted());
  }
};

// The daily missions as they are saved. Times are seconds of the player's own calendar, in no time zone.
struct DailyMissionOfferData {
  int64_t lastGoalUpdateTime = 0;  // its day is that of the goals
  int64_t lastCollectTime = 0;
  int collectedCount = 0;
  std::string previousBalanceStepId;
  std::string currentBalanceStepId;
  std::vector<GoalData> goals;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("lastGoalUpdateTime", lastGoalUpdateTime)("lastCollectTime", lastCollectTime);
    fields("collectedCount", collectedCount)("previousBalanceStepId", previousBalanceStepId);
    fields("currentBalanceStepId", currentBalanceStepId)("goals", goals);
  }
};

}  // namespace game
