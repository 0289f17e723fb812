#include "game/base/GameCommon/Feature/GlobalStateManager.h"

namespace game {

bool GlobalStateManager::IsRegistered(const IGameStateObserver* observer) const {
  const auto isIt = [observer](const Registration& one) { return one.observer == observer && *one.isActive; };
  return std::ranges::any_of(_registrations, isIt);
}

Subscription GlobalStateManager::RegisterObserver(IGameStateObserver& observer) {
  std::erase_if(_registrations, [](const Registration& registration) { return !*registration.isActive; });
  auto own = std::ranges::find(_registrations, &observer, &Registration::observer);
  if (own == _registrations.end())
    own = _registrations.insert(own, {&observer, nullptr});
  else
    *own->isActive = false;
  own->isActive = std::make_shared<bool>(true);
  return Subscription(own->isActive);
}

void GlobalStateManager::SetGameState(GameState newState) {
  if (newState == _currentState) return;
  _currentState = newState;
  // Observers may come and go meanwhile: new ones wait for the next change, and the gone are left alone.
  const std::vector<Registration> registrations = _registrations;
  for (const Registration& registration : registrations)
    if (IsRegistered(registration.observer)) registration.observer->OnGameStateChanged(_currentState);
}

}  // namespace game
