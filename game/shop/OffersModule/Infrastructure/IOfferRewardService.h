#pragma once

#include <map>
#include <string>

namespace game {

// Gives the player what an offer promises.
class IOfferRewardService {
 public:
  virtual ~IOfferRewardService() = default;
  // Amounts by item id, all or nothing. False when the inventory refused them.
  virtual bool CollectReward(const std::string& offerName, const std::map<std::string, int>& reward) = 0;
};

}  // namespace game
