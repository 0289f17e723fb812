#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

#include "engine/templates/Fields.h"

namespace game {

void BaseRewardView::Bind(Fields& fields) { fields("localizationTextComponent", localizationTextComponent); }

}  // namespace game
