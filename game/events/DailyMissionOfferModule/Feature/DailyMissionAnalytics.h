#pragma once

#include "content/AppsFlyerSettings.pb.h"
#include "game/levels/JourneyCoreModule/Infrastructure/MilestoneAnalytics.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"

namespace game {

class DailyMissionAnalytics {
 public:
  DailyMissionAnalytics(IAnalytics& analytics, IGiftActivityAnalytics& giftAnalytics, MilestoneAnalytics& milestones,
                        const AppsFlyerSettings& appsFlyerSettings)
      : _analytics(analytics),
        _giftAnalytics(giftAnalytics),
        _milestones(milestones),
        _appsFlyerSettings(appsFlyerSettings) {}

  // The player was given so many gifts, this one included.
  void SendGoalsAchievedEvent(const std::string& balanceStepId, int dailyGoalsCollected) {
    _analytics.SendEvent("daily goals achived", "step goal", balanceStepId);  // reports know it by this spelling
    _giftAnalytics.SendGiftClaimedEvent(GiftPlacement::DailyGoals);
    _milestones.SendAt(_appsFlyerSettings->DailyGoalsCompleted(), "daily_goals_completed_", dailyGoalsCollected);
  }
  void SendDailyGoalsTappedEvent(bool isOpened) {
    _analytics.SendEvent("daily goals action", "result", isOpened ? "open" : "close");
  }

 private:
  IAnalytics& _analytics;
  IGiftActivityAnalytics& _giftAnalytics;
  MilestoneAnalytics& _milestones;
  const AppsFlyerSettings& _appsFlyerSettings;
};

}  // namespace game
