#pragma once

#include <vector>

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"

namespace game {

class GlobalStateManager final : public IGlobalStateManager {
 public:
  GameState CurrentState() const override { return _currentState; }
  GameMode CurrentMode() const override { return _currentMode; }
  Subscription RegisterObserver(IGameStateObserver& observer) override;
  void SetGameState(GameState newState) override;
  void SetGameMode(GameMode newMode) override { _currentMode = newMode; }

 private:
  struct Registration {
    IGameStateObserver* observer;
    std::shared_ptr<bool> isActive;
  };
  bool IsRegistered(const IGameStateObserver* observer) const;

  std::vector<Registration> _registrations;
  GameState _currentState = GameState::InitialLoading;
  GameMode _currentMode = GameMode::None;
};

}  // namespace game
