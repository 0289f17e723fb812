#pragma once

#include "content/AppsFlyerSettings.pb.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyAnalytics.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/MilestoneAnalytics.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class JourneyAnalytics final : public IJourneyAnalytics {
 public:
  JourneyAnalytics(IJourneyProgressModel& journeyProgressModel, IUserProfileSettings& userProfileSettings,
                   MilestoneAnalytics& milestones, const AppsFlyerSettings& appsFlyerSettings, IAnalytics& analytics)
      : _journeyProgressModel(journeyProgressModel),
        _userProfileSettings(userProfileSettings),
        _milestones(milestones),
        _appsFlyerSettings(appsFlyerSettings),
        _analytics(analytics) {}

  void TrackLevelStarted(LevelType levelType) override;
  void TrackStarLevelCompletion() override;
  void TrackLevelCompletion() override;

 private:
  IJourneyProgressModel& _journeyProgressModel;
  IUserProfileSettings& _userProfileSettings;
  MilestoneAnalytics& _milestones;
  const AppsFlyerSettings& _appsFlyerSettings;
  IAnalytics& _analytics;
};

}  // namespace game
