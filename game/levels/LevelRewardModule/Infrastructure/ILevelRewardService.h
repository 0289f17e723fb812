#pragma once

#include "engine/core/Task.h"

namespace game {

// Where the rewards of levels are handed out.
enum class LevelRewardPlacement { AfterLevel, Lobby };

// Gifts for completing certain journey levels. One is remembered from its level on until it is collected.
class ILevelRewardService {
 public:
  virtual ~ILevelRewardService() = default;
  // Pays what is pending and shows each reward; ends when the last popup has closed.
  virtual Task<> CollectPendingRewards(LevelRewardPlacement placement, CancellationToken token) = 0;
};

}  // namespace game
