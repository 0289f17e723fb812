#pragma once

#include <string>

#include "engine/core/Task.h"

namespace game {

// Deletes what was downloaded.
class IContentCleaner {
 public:
  virtual ~IContentCleaner() = default;
  // The downloads of an address or of a group. Fails where they could not be deleted. Cancelling ends only the wait.
  virtual Task<> ClearDependencyCacheAsync(std::string assetKeyOrLabel, CancellationToken token = {}) = 0;
  virtual void ClearAllBundlesCache() = 0;
};

}  // namespace game
