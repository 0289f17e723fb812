#pragma once

#include "content/LevelRewardCollection.pb.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IJourneyRewardProgression.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

// The gifts of levels.
class JourneyLevelRewardProgression final : public IJourneyRewardProgression {
 public:
  JourneyLevelRewardProgression(const LevelRewardCollection& rewards, IJourneyProgressModel& journeyProgressModel)
      : _rewards(rewards), _journeyProgressModel(journeyProgressModel) {}

  std::string Id() const override { return "levelReward"; }
  bool IsActive() const override {
    return std::any_of(_rewards.begin(), _rewards.end(), [](const auto& reward) { return reward.IsActive(); });
  }
  int OpenFromLevel() const override {
    const int completed = _journeyProgressModel.GetTotalLevelsCompleted();
    for (const auto& reward : _rewards)
      if (reward.IsActive() && reward.Level() > completed) return reward.Level();
    return 0;
  }

 private:
  const LevelRewardCollection& _rewards;
  IJourneyProgressModel& _journeyProgressModel;
};

}  // namespace game
