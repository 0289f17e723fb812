#include "game/player/RewardsModule/Feature/RewardsAsset.h"

#include "engine/templates/Template.h"

namespace game {

void RewardTemplateEntry::Bind(engine::Fields& fields) { fields("rewardId", rewardId)("prefab", prefab); }

void RewardsAsset::Bind(engine::Fields& fields) { fields("rewards", rewards); }

}  // namespace game
