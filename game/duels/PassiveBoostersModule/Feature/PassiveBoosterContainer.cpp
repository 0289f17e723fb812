#include "game/duels/PassiveBoostersModule/Feature/PassiveBoosterContainer.h"

namespace game {

void PassiveBoosterAssetEntry::Bind(Fields& fields) { fields("boosterType", boosterType)("icon", icon); }

void PassiveBoosterContainer::Bind(Fields& fields) {
  fields("passiveBoosterView", passiveBoosterView)("previewPassiveBoosterView", previewPassiveBoosterView);
  fields("boosters", boosters);
}

}  // namespace game
