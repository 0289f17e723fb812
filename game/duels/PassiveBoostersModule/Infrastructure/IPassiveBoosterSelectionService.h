#pragma once

#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBooster.h"

namespace game {

// Knows the boosters of the configuration, in their order there, and draws them for both sides.
class IPassiveBoosterSelectionService {
 public:
  virtual ~IPassiveBoosterSelectionService() = default;
  // All that there are; none at all is an error.
  virtual const PassiveBoosters& GetAvailableBoosters() = 0;
  // One or two that go with those of the player.
  virtual PassiveBoosters GetOpponentBoosters(const PassiveBoosters& playerBoosters) = 0;
  // So many that go together, for the player to choose from.
  virtual PassiveBoosters GetBoosterPlayerSelection(int count, const PassiveBoosters& excludedItems) = 0;
  virtual PassiveBoosters GetBoostersByTypes(const std::vector<PassiveBoosterType>& types) = 0;
  // In the order of the types.
  virtual PassiveBoosters GetBoostersInOrder(const std::vector<PassiveBoosterType>& types) = 0;
  virtual PassiveBoosters GetBoosterTypesByIds(const std::vector<std::string>& selectedBoostersIds) = 0;
};

}  // namespace game
