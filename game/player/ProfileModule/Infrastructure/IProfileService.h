#pragma once

#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// The player's character, frame and nickname.
class IProfileService {
 public:
  virtual ~IProfileService() = default;
  // Fills in what the player has not chosen yet.
  virtual void TryInitWithDefaultValues() = 0;
  // Stores how far the player is with an item.
  virtual void SaveModel(const ProfileModel& profileModel) = 0;
};

}  // namespace game
