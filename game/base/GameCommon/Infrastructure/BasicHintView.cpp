#include "game/base/GameCommon/Infrastructure/BasicHintView.h"

#include "engine/templates/Template.h"

namespace game {

void BasicHintView::Bind(Fields& fields) { fields("hintText", hintText)("hintAnimator", hintAnimator); }

}  // namespace game
