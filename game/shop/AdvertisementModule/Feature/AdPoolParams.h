#pragma once

#include <map>
#include <string>
#include <vector>

namespace game {

// How one ad unit of a pool loads its ads. Times are in seconds.
struct AdLoadParams {
  std::string adUnitId;
  int recacheTimeoutInSec = 0;          // how often a loaded ad is looked at
  std::vector<int> retryTimeoutsInSec;  // the waits after its first, second, third… failed load; the last repeats
  bool isCheapestAdUnit = false;
};

// How a pool loads its ads. What the configuration leaves out, or can't mean, has its usual value.
struct AdPoolParams {
  static constexpr int kDefaultRetryInSec = 60;
  static constexpr int kDefaultValidationTimeoutInSec = 60;
  static constexpr int kDefaultMaxRequests = 1;

  AdPoolParams(const std::vector<std::string>& adUnitIds, int initializeDelay, int recacheTimeout, int maximumRequests,
               const std::map<std::string, std::vector<int>>& retryTimeouts, std::string cheapestAdUnitId);
  AdLoadParams For(const std::string& adUnitId) const;

  std::vector<std::string> adUnits;
  int initializeDelayInSec;
  int recacheTimeoutInSec;
  int maxRequests;  // how many ad units load at once
  std::map<std::string, std::vector<int>> retryTimeoutsInSec;
  std::string cheapestAdUnit;
};

}  // namespace game
