#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterViewManager.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

namespace game {

// Keeps the booster buttons in step with what the player has.
class GameplayBoostersPanelPresenter final : public Object, public IGameplayBoostersPanelPresenter {
 public:
  GameplayBoostersPanelPresenter(IGameplayBoosterManager& gameplayBoosterManager,
                                 std::shared_ptr<IGameplayBoosterViewManager> viewManager,
                                 IBoosterInventoryManager& boosterInventoryManager,
                                 IMultimediaController& multimediaController)
      : _gameplayBoosterManager(gameplayBoosterManager),
        _viewManager(std::move(viewManager)),
        _boosterInventoryManager(boosterInventoryManager),
        _multimediaController(multimediaController) {}

  void Initialize(SceneObject& container) override;
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  engine::Vector2 GetBoosterPosition(const std::string& boosterId) override {
    return _viewManager->GetBoosterPosition(boosterId);
  }
  Task<std::string> WaitForBoosterUsed(CancellationToken token) override { return _used.Wait(std::move(token)); }
  void Dispose() override;

 private:
  Task<> MakeButtons(Ref<SceneObject> container, CancellationToken token);
  void ShowActivation(const std::string& boosterId);

  IGameplayBoosterManager& _gameplayBoosterManager;
  const std::shared_ptr<IGameplayBoosterViewManager> _viewManager;
  IBoosterInventoryManager& _boosterInventoryManager;
  IMultimediaController& _multimediaController;
  PlayerInput<std::string> _used;
  CancellationTokenSource _disposed;
  Subscription _countChanges, _inventoryUpdates, _activations, _reaction;
};

}  // namespace game
