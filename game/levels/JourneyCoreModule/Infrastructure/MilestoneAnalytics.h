#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"

namespace game {

// Reports milestones to both marketing services.
class MilestoneAnalytics {
 public:
  MilestoneAnalytics(IFirebaseAnalyticsAdapter& firebaseAnalytics, IAppsFlyerAnalytics& appsFlyerAnalytics)
      : _firebaseAnalytics(firebaseAnalytics), _appsFlyerAnalytics(appsFlyerAnalytics) {}

  void Send(const std::string& name) {
    _appsFlyerAnalytics.SendEvent(name);
    _firebaseAnalytics.LogEvent(name);
  }
  // The name goes on with the count, where that is one of the milestones.
  template <class Milestones>
  void SendAt(const Milestones& milestones, const std::string& name, int count) {
    if (std::find(milestones.begin(), milestones.end(), count) != milestones.end()) Send(name + std::to_string(count));
  }

 private:
  IFirebaseAnalyticsAdapter& _firebaseAnalytics;
  IAppsFlyerAnalytics& _appsFlyerAnalytics;
};

}  // namespace game
