#pragma once

#include "content/AppsFlyerSettings.pb.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

// Decides which launches are milestones.
class ILaunchEventEvaluator {
 public:
  virtual ~ILaunchEventEvaluator() = default;
  virtual bool ShouldTrackLaunch(int totalLaunches) const = 0;
};

class LaunchEventEvaluator final : public ILaunchEventEvaluator {
 public:
  explicit LaunchEventEvaluator(const AppsFlyerSettings& settings) : _settings(settings) {}
  bool ShouldTrackLaunch(int totalLaunches) const override {
    return std::ranges::count(_settings->AppLaunches(), totalLaunches) > 0;
  }

 private:
  const AppsFlyerSettings& _settings;
};

}  // namespace game
