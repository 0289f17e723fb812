#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

#include "engine/templates/Fields.h"

namespace game {

void BaseRewardView::Bind(engine::Fields& fields) { fields("localizationTextComponent", localizationTextComponent); }

}  // namespace game
