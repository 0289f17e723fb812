#pragma once

#include <string>

#include "engine/core/Event.h"

namespace game {

// Announces the cheats that testers choose.
class IDebugCheatNotifier {
 public:
  virtual ~IDebugCheatNotifier() = default;
  Event<const std::string&> OnPropertyChanged;
  virtual void NotifyCheat(const std::string& cheatName) = 0;
};

}  // namespace game
