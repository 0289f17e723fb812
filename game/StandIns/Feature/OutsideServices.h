#pragma once

#include "game/outside/DebugPanel/Infrastructure/IDebugPanelProvider.h"

// What the game has of the outside services until their modules are there: just enough to start them.
namespace game::stand_ins {

struct DebugPanel final : IDebugPanelProvider {
  bool IsInitialized() const override { return false; }
  void InitDebugPanel() override {}
  Task<> SetCheats(CancellationToken) override { return CompletedTask(); }
};

}  // namespace game::stand_ins
