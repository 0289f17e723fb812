#pragma once

#include <map>
#include <string>

namespace game {

// Tells which boosters the player gets and uses, and where.
class IBoosterAnalytics {
 public:
  virtual ~IBoosterAnalytics() = default;
  virtual void SendBoosterReceivedEvent(const std::string& boosterId, int amount, const std::string& placement) = 0;
  // Amounts by item id; what is no booster is left out.
  virtual void SendBoosterReceivedEvent(const std::map<std::string, int>& reward, const std::string& placement) = 0;
  virtual void SendBoosterUsedEvent(const std::string& boosterId, const std::string& placement) = 0;
};

}  // namespace game
