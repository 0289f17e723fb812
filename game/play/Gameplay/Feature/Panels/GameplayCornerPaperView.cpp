#include "game/play/Gameplay/Feature/Panels/GameplayCornerPaperView.h"

#include "engine/templates/Template.h"

namespace game {

void GameplayCornerPaperView::Bind(Fields& fields) { fields("papers", papers); }

}  // namespace game
