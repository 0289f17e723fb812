#pragma once

#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// The player's total time of each kind, in seconds, as the profile keeps it.
class GameTimeModel final {
 public:
  explicit GameTimeModel(IUserProfile& userProfile) : _userProfile(userProfile) {}

  int64_t GetTotalDurationByType(TimeControllerType type) const;
  void AddDurationByType(TimeControllerType type, int64_t seconds) {
    Store(type, GetTotalDurationByType(type) + seconds);
  }
  void ResetDurationByType(TimeControllerType type) { Store(type, 0); }

 private:
  void Store(TimeControllerType type, int64_t seconds);

  IUserProfile& _userProfile;
};

}  // namespace game
