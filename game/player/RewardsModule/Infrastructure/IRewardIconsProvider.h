#pragma once

#include "engine/draw/Sprite.h"
#include "engine/templates/Asset.h"

namespace game {

class IRewardIconsProvider {
 public:
  virtual ~IRewardIconsProvider() = default;
  // Nothing where there is none, or none yet: the icons load while the game starts.
  virtual Asset<engine::Sprite> GetRewardIcon(const std::string& rewardId) const = 0;
};

}  // namespace game
