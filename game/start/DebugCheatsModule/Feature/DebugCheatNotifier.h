#pragma once

#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"

namespace game {

class DebugCheatNotifier final : public IDebugCheatNotifier {
 public:
  void NotifyCheat(const std::string& cheatName) override { OnPropertyChanged.Raise(cheatName); }
};

}  // namespace game
