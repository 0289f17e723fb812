#pragma once

#include "game/online/Configurations/Infrastructure/IConfigurationsManager.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"
#include "game/player/UserProfile/Infrastructure/IUserActivityService.h"
#include "game/start/SplashModule/Feature/LaunchEventEvaluator.h"

namespace game {

// Reports a launch that is a milestone to the marketing services, once the configuration says which are.
class LaunchEventTrackingService final : public engine::IInitializable, public engine::IDisposable {
 public:
  LaunchEventTrackingService(IConfigurationsManager& configurations, IUserActivityService& userActivity,
                             LaunchEventEvaluator& evaluator, IFirebaseAnalyticsAdapter& appAnalytics,
                             IAppsFlyerAnalytics& attribution)
      : _configurations(configurations),
        _userActivity(userActivity),
        _evaluator(evaluator),
        _appAnalytics(appAnalytics),
        _attribution(attribution) {}

  void Initialize() override {
    _configurationsLoaded = _configurations.OnConfigurationsLoaded().Subscribe([this] { TrackLaunch(); });
  }
  void Dispose() override { _configurationsLoaded.Unsubscribe(); }

 private:
  void TrackLaunch() {
    _configurationsLoaded.Unsubscribe();  // a launch counts once, however often the configuration is loaded
    const int launches = _userActivity.GetTotalLaunches();
    if (!_evaluator.ShouldTrackLaunch(launches)) return;
    const std::string eventName = "app_launch_" + std::to_string(launches);
    _appAnalytics.LogEvent(eventName);
    _attribution.SendEvent(eventName);
  }

  IConfigurationsManager& _configurations;
  IUserActivityService& _userActivity;
  LaunchEventEvaluator& _evaluator;
  IFirebaseAnalyticsAdapter& _appAnalytics;
  IAppsFlyerAnalytics& _attribution;
  Subscription _configurationsLoaded;
};

}  // namespace game
