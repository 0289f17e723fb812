#include "game/player/RewardsModule/Feature/RewardIconsAsset.h"

#include "engine/templates/Template.h"

namespace game {

void RewardIconAsset::Bind(Fields& fields) { fields("rewardId", rewardId)("rewardSprite", rewardSprite); }

void RewardIconsAsset::Bind(Fields& fields) { fields("rewards", rewards); }

}  // namespace game
