#pragma once

#include <string>
#include <vector>

namespace game {

// The advertising service as a whole.
class IAdvertisement {
 public:
  virtual ~IAdvertisement() = default;
  virtual void Initialize(const std::vector<std::string>& adUnitIds, bool doNotSell) = 0;
  virtual void SetUserTestStatus(bool isTestUser) = 0;
  // Opens the network's own panel for testers.
  virtual void ShowMediationDebugger() = 0;
};

}  // namespace game
