#pragma once

#include <string>
#include <vector>

namespace game {

// The advertising service as a whole.
class IAdvertisement {
 public:
  virtual ~IAdvertisement() = default;
  virtual void Initialize(const std::vector<std::string>& adUnitIds, bool doNotSell) = 0;
};

}  // namespace game
