#pragma once

#include <string>
#include <vector>

#include "game/player/UserProfile/Infrastructure/MultiplayerProgressData.h"

namespace game {

// The stored record of the player's duels.
class IMultiplayerProgressModel {
 public:
  virtual ~IMultiplayerProgressModel() = default;
  virtual int AmountOfStartingDuels() const = 0;
  virtual int AmountOfCompletedDuels() const = 0;
  // The latest 40, the oldest first.
  virtual const std::vector<std::string>& StartedLevelIds() const = 0;
  virtual void AddStartedLevel(const std::string& levelId) = 0;
  virtual void CompleteLevel() = 0;
  // The boosters that were last drawn for the player, and those that were chosen of them.
  virtual const MultiplayerLastSessionData& GetLastSessionData() const = 0;
  virtual void SetLastSessionData(MultiplayerLastSessionData lastSessionData) = 0;
  virtual void ResetBoosterSelection() = 0;
};

}  // namespace game
