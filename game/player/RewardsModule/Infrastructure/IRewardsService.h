#pragma once

#include <map>
#include <string>

namespace game {

// Hands the player rewards: items of the inventory, by their ids and amounts.
class IRewardsService {
 public:
  virtual ~IRewardsService() = default;
  // Whether the backend's balance lists it, be it with none, and the game can show it.
  virtual bool IsRewardValid(const std::string& rewardId) const = 0;
  // Grants those that are valid, all at once. False where the player got none of them.
  virtual bool CollectRewards(const std::map<std::string, int>& rewards, const std::string& source) = 0;
};

}  // namespace game
