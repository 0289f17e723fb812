#pragma once

#include "engine/scene/Rect.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterManager.h"

namespace game {

// The booster buttons of one play screen. What is asked of an unknown booster does nothing.
class IGameplayBoosterViewManager {
 public:
  virtual ~IGameplayBoosterViewManager() = default;
  // Makes a button for each; ends when all are there.
  virtual Task<> InitializeBoosterViewsAsync(IGameplayBoosterManager::Boosters boosters, Ref<SceneObject> container,
                                             CancellationToken token) = 0;
  // In the world; zero where there is no button.
  virtual engine::Vector2 GetBoosterPosition(const std::string& boosterId) = 0;
  virtual void SubscribeToBoosterClick(const std::string& boosterId, std::function<void()> handler) = 0;
  // Shows that one is spent, until the next update.
  virtual void ActivateBooster(const std::string& boosterId) = 0;
  virtual void UpdateBoosterView(const std::string& boosterId) = 0;
  virtual void SetBoosterBlocked(const std::string& boosterId, bool isBlocked) = 0;
  virtual void SetBoostersBlocked(bool isBlocked) = 0;
  virtual void Dispose() = 0;
};

}  // namespace game
