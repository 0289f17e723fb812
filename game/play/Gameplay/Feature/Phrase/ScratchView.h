#pragma once

#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

// A card that hides the code of its letter.
class ScratchView final : public BaseBlockerView {
 public:
  Task<> PlayCompleteAsync(CancellationToken token) { return PlayAsync("Unlock", token); }

  static inline const ComponentClass<ScratchView> registered;
};

}  // namespace game
