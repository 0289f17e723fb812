#pragma once

#include "engine/core/Event.h"
#include "game/base/GameCommon/Infrastructure/GameState.h"

namespace game {

class IGameStateObserver {
 public:
  virtual ~IGameStateObserver() = default;
  virtual void OnGameStateChanged(GameState newState) = 0;
};

// Knows the state and the mode of the game. Set the mode first: observers hear of the state alone.
class IGlobalStateManager {
 public:
  virtual ~IGlobalStateManager() = default;
  virtual GameState CurrentState() const = 0;
  virtual GameMode CurrentMode() const = 0;
  // Observers are told in the order of their registration, for as long as they keep what this returns. An observer that
  // registers again is told once, and keeps the new one.
  virtual Subscription RegisterObserver(IGameStateObserver& observer) = 0;
  virtual void SetGameState(GameState newState) = 0;
  virtual void SetGameMode(GameMode newMode) = 0;
};

}  // namespace game
