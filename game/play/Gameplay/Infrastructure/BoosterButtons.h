/*
 * Stands between the booster views and the play screen: the screen waits for a tap, decides what
 * to do with it, and blocks the buttons when needed. Initialize comes first, Follow once there is
 * a session, and Dispose last. The callbacks registered on the way hold this object, so it has to
 * stay alive until Dispose has unsubscribed them.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/play/Gameplay/Infrastructure/GameActions.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterViewManager.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

namespace game {

// The booster buttons of a play screen, in step with what the player has. What is tapped goes to whoever waits for it.
class BoosterButtons final : public Object {
 public:
  BoosterButtons(IGameplayBoosterManager& gameplayBoosterManager,
                 std::shared_ptr<IGameplayBoosterViewManager> viewManager,
                 IBoosterInventoryManager& boosterInventoryManager, IMultimediaController& multimediaController)
      : _gameplayBoosterManager(gameplayBoosterManager),
        _viewManager(std::move(viewManager)),
        _boosterInventoryManager(boosterInventoryManager),
        _multimediaController(multimediaController) {}

  // Returns before the buttons are there, since they are made asynchronously in the container.
  void Initialize(SceneObject& container);
  // Follows what a session uses.
  template <class Session>
  void Follow(Session& session) {
    // The view is updated at once and a completed task returned, so this reaction never holds up
    // the chain of a move.
    _reaction = session.template RegisterActionReaction<UpdateUsedBoosterAction>(
        [this](UpdateUsedBoosterAction action, CancellationToken) {
          _viewManager->UpdateBoosterView(action.boosterId);
          return CompletedTask();
        });
  }
  // Cancels pending waits too, so a caller of WaitForBoosterUsed must expect to be cancelled.
  void Dispose();

  // Gives the id of the tapped booster. The tap by itself uses nothing up.
  Task<std::string> WaitForBoosterUsed(CancellationToken token) { return _used.Wait(std::move(token)); }
  engine::Vector2 GetBoosterPosition(const std::string& boosterId) const {
    return _viewManager->GetBoosterPosition(boosterId);
  }
  // Somebody uses one.
  void ShowActivation(const std::string& boosterId);
  // Whether it is somebody else's turn.
  void SetBlocked(bool isBlocked);

 private:
  Task<> MakeButtons(Ref<SceneObject> container, CancellationToken token);

  IGameplayBoosterManager& _gameplayBoosterManager;
  const std::shared_ptr<IGameplayBoosterViewManager> _viewManager;
  IBoosterInventoryManager& _boosterInventoryManager;
  IMultimediaController& _multimediaController;
  PlayerInput<std::string> _used;
  // Its token goes to the making of the buttons, which may outlast the call that began it.
  CancellationTokenSource _disposed;
  // Kept here as well as in the views, because it can be set before these exist.
  bool _isBlocked = false;
  Subscription _countChanges, _inventoryUpdates, _activations, _reaction;
};

}  // namespace game
