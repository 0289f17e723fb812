#pragma once

#include <vector>

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"

namespace game {

class GlobalStateManager final : public IGlobalStateManager {
 public:
  GameState CurrentState() const override { return _currentState; }
  GameMode CurrentMode() const override { return _currentMode; }
  void RegisterObserver(IGameStateObserver& observer) override;
  void UnregisterObserver(IGameStateObserver& observer) override;
  void SetGameState(GameState newState) override;
  void SetGameMode(GameMode newMode) override { _currentMode = newMode; }

 private:
  bool IsRegistered(const IGameStateObserver* observer) const;

  std::vector<IGameStateObserver*> _observers;
  GameState _currentState = GameState::InitialLoading;
  GameMode _currentMode = GameMode::None;
};

}  // namespace game
