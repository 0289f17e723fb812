#include "game/base/GameCommon/Feature/GlobalStateManager.h"

namespace game {

bool GlobalStateManager::IsRegistered(const IGameStateObserver* observer) const {
  return std::find(_observers.begin(), _observers.end(), observer) != _observers.end();
}

void GlobalStateManager::RegisterObserver(IGameStateObserver& observer) {
  if (!IsRegistered(&observer)) _observers.push_back(&observer);
}

void GlobalStateManager::UnregisterObserver(IGameStateObserver& observer) { std::erase(_observers, &observer); }

void GlobalStateManager::SetGameState(GameState newState) {
  if (newState == _currentState) return;
  _currentState = newState;
  // Observers may come and go meanwhile: new ones wait for the next change, and the gone are left alone.
  const std::vector<IGameStateObserver*> observers = _observers;
  for (IGameStateObserver* observer : observers)
    if (IsRegistered(observer)) observer->OnGameStateChanged(_currentState);
}

}  // namespace game
