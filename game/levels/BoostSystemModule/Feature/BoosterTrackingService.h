#pragma once

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterProgressData.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterTrackingService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class BoosterTrackingService final : public IBoosterTrackingService {
 public:
  explicit BoosterTrackingService(IUserProfile& userProfile) : _userProfile(userProfile) {}

  int GetBoosterUsageCount(const std::string& boosterId) const override {
    const auto& stats = _userProfile.Get<BoosterProgressData>().boosterStats;
    const auto* const own = Find(stats, boosterId, &BoosterTrackingInfo::id);
    return own ? own->uses : 0;
  }
  void IncreaseBoosterUsageCount(const std::string& boosterId) override {
    BoosterProgressData data = _userProfile.Get<BoosterProgressData>();
    auto own = std::ranges::find(data.boosterStats, boosterId, &BoosterTrackingInfo::id);
    if (own == data.boosterStats.end()) own = data.boosterStats.insert(own, {boosterId, 0});
    ++own->uses;
    _userProfile.Set(std::move(data));
  }

 private:
  IUserProfile& _userProfile;
};

}  // namespace game
