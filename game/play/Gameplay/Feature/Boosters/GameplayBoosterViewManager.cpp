#include "game/play/Gameplay/Feature/Boosters/GameplayBoosterViewManager.h"

namespace game {

Task<> GameplayBoosterViewManager::InitializeBoosterViewsAsync(IGameplayBoosterManager::Boosters boosters,
                                                               Ref<SceneObject> container, CancellationToken token) {
  std::vector<Task<>> made;
  for (const auto& [id, booster] : boosters) {
    _buttons[id].booster = booster;
    made.push_back(MakeButton(id, container, token));
  }
  _loadedAds = _rewardedAdFacade.AdLoaded.Subscribe([this] {
    for (const auto& [id, button] : _buttons) UpdateBoosterView(id);
  });
  return engine::WhenAll(std::move(made));
}

Task<> GameplayBoosterViewManager::MakeButton(std::string boosterId, Ref<SceneObject> container,
                                              CancellationToken token) {
  const Ref<BaseBoosterView> view =
      co_await _boosterViewCreator.CreateBoosterViewAsync(boosterId, container, std::move(token));
  _buttons[boosterId].view = view;
  UpdateBoosterView(boosterId);
}

GameplayBoosterViewManager::Button* GameplayBoosterViewManager::Find(const std::string& boosterId) {
  const auto button = _buttons.find(boosterId);
  return button != _buttons.end() && button->second.view ? &button->second : nullptr;
}

BoosterState GameplayBoosterViewManager::StateOf(const IBooster& booster) const {
  if (_levelProgressManager.CompletedLevels() + 1 < booster.UnlockLevel()) return BoosterState::Locked;
  if (booster.Count() > 0) return BoosterState::Ready;
  return _rewardedAdFacade.IsReady() ? BoosterState::RequiredAd : BoosterState::LostConnection;
}

engine::Vector2 GameplayBoosterViewManager::GetBoosterPosition(const std::string& boosterId) {
  const Button* const button = Find(boosterId);
  return button ? button->view->GetRect().WorldPosition() : engine::Vector2();
}

void GameplayBoosterViewManager::SubscribeToBoosterClick(const std::string& boosterId, std::function<void()> handler) {
  if (Button* const button = Find(boosterId)) button->clicks = button->view->OnClick.Subscribe(std::move(handler));
}

void GameplayBoosterViewManager::ActivateBooster(const std::string& boosterId) {
  if (const Button* const button = Find(boosterId))
    button->view->SetBoosterState(BoosterState::Activated, button->booster->Count());
}

void GameplayBoosterViewManager::UpdateBoosterView(const std::string& boosterId) {
  if (const Button* const button = Find(boosterId))
    button->view->SetBoosterState(StateOf(*button->booster), button->booster->Count());
}

void GameplayBoosterViewManager::SetBoosterBlocked(const std::string& boosterId, bool isBlocked) {
  if (const Button* const button = Find(boosterId)) button->view->SetOverlayActive(isBlocked);
}

void GameplayBoosterViewManager::SetBoostersBlocked(bool isBlocked) {
  for (const auto& [id, button] : _buttons) SetBoosterBlocked(id, isBlocked);
}

void GameplayBoosterViewManager::Dispose() {
  _loadedAds.Unsubscribe();
  _buttons.clear();
}

}  // namespace game
