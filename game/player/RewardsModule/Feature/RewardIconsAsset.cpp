#include "game/player/RewardsModule/Feature/RewardIconsAsset.h"

#include "engine/templates/Template.h"

namespace game {

void RewardIconAsset::Bind(engine::Fields& fields) { fields("rewardId", rewardId)("rewardSprite", rewardSprite); }

void RewardIconsAsset::Bind(engine::Fields& fields) { fields("rewards", rewards); }

}  // namespace game
