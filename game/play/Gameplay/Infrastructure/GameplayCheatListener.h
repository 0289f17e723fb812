#pragma once

#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

namespace game {

// Hands the cheats of the debug panel to a screen.
class GameplayCheatListener final : public IGameplayCheatListener {
 public:
  explicit GameplayCheatListener(IDebugCheatNotifier& notifier)
      : _notifications(
            notifier.OnPropertyChanged.Subscribe([this](const std::string& name) { _cheat.Complete(name); })) {}

  Task<std::string> WaitForCheatInput(CancellationToken token) override { return _cheat.Wait(std::move(token)); }
  void Dispose() override {
    _notifications.Unsubscribe();
    _cheat.Cancel();
  }

 private:
  PlayerInput<std::string> _cheat;
  Subscription _notifications;
};

}  // namespace game
