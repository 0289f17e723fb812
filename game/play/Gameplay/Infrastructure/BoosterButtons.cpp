/*
 * Builds the booster views in the background and keeps them in step with the inventory through
 * subscriptions. A tap only completes the input that WaitForBoosterUsed waits on; sound and
 * animation follow when the manager reports an activation.
 */
#include "game/play/Gameplay/Infrastructure/BoosterButtons.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

void BoosterButtons::Initialize(SceneObject& container) {
  MakeButtons(container, _disposed.get_token()).Forget();
  // Subscribed without waiting for the views, so a change can arrive while they are still being
  // made.
  _countChanges = _boosterInventoryManager.BoosterCountChanged.Subscribe(
      [this](const BoosterInfo& info) { _viewManager->UpdateBoosterView(info.ID); });
  _inventoryUpdates = _boosterInventoryManager.InventoryUpdated.Subscribe([this] {
    // This signal names no booster, so all are refreshed.
    for (const auto& [id, booster] : _gameplayBoosterManager.GetBoosters()) _viewManager->UpdateBoosterView(id);
  });
  _activations = _gameplayBoosterManager.BoosterActivationInitiated.Subscribe(
      [this](const std::string& boosterId) { ShowActivation(boosterId); });
}

Task<> BoosterButtons::MakeButtons(Ref<SceneObject> container, CancellationToken token) {
  const IGameplayBoosterManager::Boosters boosters = _gameplayBoosterManager.GetBoosters();
  co_await _viewManager->InitializeBoosterViewsAsync(boosters, container, token);
  for (const auto& [id, booster] : boosters)
    _viewManager->SubscribeToBoosterClick(id, [this, id = id] { _used.Complete(id); });
  // SetBlocked may have been called while the views were loading, so the remembered state is
  // applied once they exist.
  _viewManager->SetBoostersBlocked(_isBlocked);
}

void BoosterButtons::ShowActivation(const std::string& boosterId) {
  _multimediaController.Play(AudioSoundParams::BoosterButtonClick, VibrationPattern::Selection);
  _viewManager->ActivateBooster(boosterId);
}

void BoosterButtons::SetBlocked(bool isBlocked) {
  _isBlocked = isBlocked;
  _viewManager->SetBoostersBlocked(isBlocked);
}

void BoosterButtons::Dispose() {
  // Stops the making of buttons before the view manager is disposed, then cancels whoever still
  // waits for a tap.
  _disposed.request_stop();
  _viewManager->Dispose();
  _used.Cancel();
  for (Subscription* subscription : {&_countChanges, &_inventoryUpdates, &_activations, &_reaction})
    subscription->Unsubscribe();
}

}  // namespace game
