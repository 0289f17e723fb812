#pragma once

namespace game {

// Counts how often the player started the game.
class IUserActivityService {
 public:
  virtual ~IUserActivityService() = default;
  virtual int GetTotalLaunches() = 0;
  virtual void IncrementTotalLaunches() = 0;
};

}  // namespace game
