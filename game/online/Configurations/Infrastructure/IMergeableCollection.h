#pragma once

#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"
#include "game/online/Configurations/Infrastructure/MergeApplyResult.h"

namespace game {

// A collection that takes more items while the game runs, and knows which ranges it holds.
class IMergeableCollection {
 public:
  virtual ~IMergeableCollection() = default;
  // Nothing changes when the batch brings no item with a position.
  virtual MergeApplyResult TryMerge(const ConfigDataStructure& data) = 0;
  virtual bool IsRangeLoaded(int start, int count) const = 0;
};

}  // namespace game
