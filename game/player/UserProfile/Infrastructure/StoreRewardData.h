#pragma once

#include <string>

#include "engine/draw/Sprite.h"
#include "engine/templates/Asset.h"

namespace game {

// A reward as lists and tooltips show it.
struct StoreRewardData {
  bool HasReward() const { return Amount >= 1 && PriceIcon; }

  std::string Id;
  int Amount = 0;
  Asset<engine::Sprite> PriceIcon;
  int OrderInGroup = 0;
  std::string Description;
};

}  // namespace game
