#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IJourneyRewardProgression.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"

namespace game {

// The avatars and frames that are won on the journey.
class RewardSourceProgression final : public IJourneyRewardProgression {
 public:
  RewardSourceProgression(IProfileItemsProvider& itemsProvider, IProfileService& profileService,
                          IJourneyProgressModel& journeyProgressModel)
      : _itemsProvider(itemsProvider), _profileService(profileService), _journeyProgressModel(journeyProgressModel) {}

  std::string Id() const override { return "profileReward"; }
  bool IsActive() const override { return _profileService.IsActive() && !_itemsProvider.CacheItems().empty(); }
  int OpenFromLevel() const override {
    const int completed = _journeyProgressModel.GetTotalLevelsCompleted();
    int next = 0;
    for (const auto& item : _itemsProvider.GetItemsByType(ProfileSourceType::Journey)) {
      const int level = item->GetUnlockValue() + 1;
      if (level > completed + 1 && (next == 0 || level < next)) next = level;
    }
    return next;
  }

 private:
  IProfileItemsProvider& _itemsProvider;
  IProfileService& _profileService;
  IJourneyProgressModel& _journeyProgressModel;
};

}  // namespace game
