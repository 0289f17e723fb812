#pragma once

namespace game {

// The player's character, frame and nickname.
class IProfileService {
 public:
  virtual ~IProfileService() = default;
  // Fills in what the player has not chosen yet.
  virtual void TryInitWithDefaultValues() = 0;
};

}  // namespace game
