#pragma once

#include "engine/core/Task.h"

namespace game {

// Explains why the game asks for permission to track, before the system asks for it.
class IIDFAPopupProvider {
 public:
  virtual ~IIDFAPopupProvider() = default;
  // Shows the popup and waits for its end, unless it was shown too recently.
  virtual Task<> ShowIdfa(CancellationToken token) = 0;
};

}  // namespace game
