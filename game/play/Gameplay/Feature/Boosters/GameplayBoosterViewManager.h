#pragma once

#include "game/levels/BoostSystemModule/Infrastructure/IBoosterViewCreator.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterViewManager.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"

namespace game {

class GameplayBoosterViewManager final : public Object, public IGameplayBoosterViewManager {
 public:
  GameplayBoosterViewManager(IBoosterViewCreator& boosterViewCreator, ILevelProgressManager& levelProgressManager,
                             IRewardedAdFacade& rewardedAdFacade)
      : _boosterViewCreator(boosterViewCreator),
        _levelProgressManager(levelProgressManager),
        _rewardedAdFacade(rewardedAdFacade) {}

  Task<> InitializeBoosterViewsAsync(IGameplayBoosterManager::Boosters boosters, Ref<SceneObject> container,
                                     CancellationToken token) override;
  engine::Vector2 GetBoosterPosition(const std::string& boosterId) override;
  void SubscribeToBoosterClick(const std::string& boosterId, std::function<void()> handler) override;
  void ActivateBooster(const std::string& boosterId) override;
  void UpdateBoosterView(const std::string& boosterId) override;
  void SetBoosterBlocked(const std::string& boosterId, bool isBlocked) override;
  void SetBoostersBlocked(bool isBlocked) override;
  void Dispose() override;

 private:
  struct Button {
    std::shared_ptr<IBooster> booster;
    Ref<BaseBoosterView> view;  // nothing until it is made
    Subscription clicks;
  };
  Task<> MakeButton(std::string boosterId, Ref<SceneObject> container, CancellationToken token);
  // Null where there is none, or it has gone with its screen.
  Button* Find(const std::string& boosterId);
  BoosterState StateOf(const IBooster& booster) const;

  IBoosterViewCreator& _boosterViewCreator;
  ILevelProgressManager& _levelProgressManager;
  IRewardedAdFacade& _rewardedAdFacade;
  std::map<std::string, Button> _buttons;
  Subscription _loadedAds;
};

}  // namespace game
