#pragma once

#include "content/AppsFlyerSettings.pb.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

// Decides which launches are milestones.
class LaunchEventEvaluator {
 public:
  explicit LaunchEventEvaluator(const AppsFlyerSettings& settings) : _settings(settings) {}
  bool ShouldTrackLaunch(int totalLaunches) const {
    return std::ranges::count(_settings->AppLaunches(), totalLaunches) > 0;
  }

 private:
  const AppsFlyerSettings& _settings;
};

}  // namespace game
