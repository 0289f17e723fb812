#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterViews.h"

namespace game {

void PassiveBoosterView::SetIcon(const Asset<engine::Sprite>& sprite) { icon->SetSprite(sprite); }

void PassiveBoosterView::Bind(Fields& fields) { fields("animator", animator)("icon", icon); }

void PreviewPassiveBoosterView::SetIcon(const Asset<engine::Sprite>& sprite) { icon->SetSprite(sprite); }

void PreviewPassiveBoosterView::Bind(Fields& fields) { fields("animator", animator)("icon", icon); }

}  // namespace game
