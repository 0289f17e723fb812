#pragma once

#include <string>

namespace game {

// Remembers how often each booster was used.
class IBoosterTrackingService {
 public:
  virtual ~IBoosterTrackingService() = default;
  virtual int GetBoosterUsageCount(const std::string& boosterId) const = 0;
  virtual void IncreaseBoosterUsageCount(const std::string& boosterId) = 0;
};

}  // namespace game
