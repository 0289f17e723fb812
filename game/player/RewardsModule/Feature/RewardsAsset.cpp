#include "game/player/RewardsModule/Feature/RewardsAsset.h"

#include "engine/templates/Template.h"

namespace game {

void RewardTemplateEntry::Bind(Fields& fields) { fields("rewardId", rewardId)("prefab", prefab); }

void RewardsAsset::Bind(Fields& fields) { fields("rewards", rewards); }

}  // namespace game
