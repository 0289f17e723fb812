#pragma once

namespace game {

class IGameAppReviewManager {
 public:
  virtual ~IGameAppReviewManager() = default;
  // Asks the player to rate the game when a level was won that the settings name for it. Nothing waits for the answer.
  virtual void CheckAndRequestReview(int level) = 0;
};

}  // namespace game
