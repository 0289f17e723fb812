#pragma once

#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

// A card that hides the code of its letter.
class ScratchView final : public BaseBlockerView {
 public:
  engine::Task<> PlayCompleteAsync(engine::CancellationToken token) { return PlayAsync("Unlock", token); }

  static inline const engine::ComponentClass<ScratchView> registered;
};

}  // namespace game
