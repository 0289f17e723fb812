#pragma once

#include "engine/core/Task.h"
#include "game/online/Configurations/Infrastructure/ConfigBatchRequest.h"

namespace game {

// What became of one batch.
struct AppliedBatchInfo {
  bool success = false;
  std::string config;
  std::string variantName;
  int startIndex = 0;
  int count = 0;  // of levels that were merged; -1 for other configurations
};

struct ConfigLoadResult {
  bool success = false;
  std::string errorMessage;
  std::vector<AppliedBatchInfo> applied;

  static ConfigLoadResult Failed(std::string errorMessage) { return {false, std::move(errorMessage), {}}; }
  static ConfigLoadResult SucceededWith(std::vector<AppliedBatchInfo> applied) {
    return {true, "", std::move(applied)};
  }
};

// Brings parts of the configuration while the game runs: levels by their range, with their texts. What fails is told in
// the result.
class IRuntimeConfigurationsManager {
 public:
  virtual ~IRuntimeConfigurationsManager() = default;
  virtual Task<ConfigLoadResult> LoadConfigsAsync(ConfigLoadOptions options, CancellationToken token) = 0;
  // Applies all that the cache holds of the named configurations, whatever their range. Where any of it is missing or
  // outdated, nothing is applied, unless it `mayBeOutdated`: then whatever is there serves.
  virtual Task<ConfigLoadResult> TryRestoreFromCache(ConfigBatchRequest request, bool mayBeOutdated = false) = 0;
};

}  // namespace game
