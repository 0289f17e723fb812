#pragma once

#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/play/Gameplay/Infrastructure/ReviveModel.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// Says whether a lost level can be revived, and gets the player a revive: some are free, others cost an ad.
class ReviveService {
 public:
  ReviveService(IRewardedAdFacade& rewardedAdFacade, ReviveModel& reviveModel, IGameplayAdManager& gameplayAdManager,
                const GameplaySettings& gameplaySettings)
      : _rewardedAdFacade(rewardedAdFacade),
        _reviveModel(reviveModel),
        _gameplayAdManager(gameplayAdManager),
        _gameplaySettings(gameplaySettings) {}

  bool IsReviveAvailable() const { return _rewardedAdFacade.IsReady() || IsFreeReviveAvailable(); }
  // The button may show although no ad is ready.
  bool IsReviveButtonActive() const;
  bool IsFreeReviveAvailable() const;
  // Asks for an ad; the revive is earned where the result has a reward.
  Task<RewardAdResult> RequestReviveAsync(CancellationToken token);
  void TrySendReviveNotAvailableEvent();
  // Counts a revive that was granted, free or not.
  void ActivateRevive() { _reviveModel.ActivateRevive(); }

 private:
  static constexpr char RevivePlacement[] = "pre-fail pop-up";

  IRewardedAdFacade& _rewardedAdFacade;
  ReviveModel& _reviveModel;
  IGameplayAdManager& _gameplayAdManager;
  const GameplaySettings& _gameplaySettings;
};

}  // namespace game
