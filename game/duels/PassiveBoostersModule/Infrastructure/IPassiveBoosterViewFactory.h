#pragma once

#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterViews.h"

namespace game {

// Makes the pictures of boosters. A type that has none is refused.
class IPassiveBoosterViewFactory {
 public:
  virtual ~IPassiveBoosterViewFactory() = default;
  virtual Ref<PassiveBoosterView> CreatePassiveBoosterView(PassiveBoosterType type) = 0;
  virtual Ref<PreviewPassiveBoosterView> CreatePreviewPassiveBoosterView(PassiveBoosterType type) = 0;
};

}  // namespace game
