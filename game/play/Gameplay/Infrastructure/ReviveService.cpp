#include "game/play/Gameplay/Infrastructure/ReviveService.h"

#include "content/GameplaySettings.pb.h"

namespace game {

bool ReviveService::IsReviveButtonActive() const {
  return _gameplaySettings->ReviveAdsNewSession() == 1 || IsReviveAvailable();
}

bool ReviveService::IsFreeReviveAvailable() const {
  return _reviveModel.GetTotalUsedRevives() < _gameplaySettings->ReviveFromInstal();
}

Task<RewardAdResult> ReviveService::RequestReviveAsync(CancellationToken token) {
  return _gameplayAdManager.RequestRewardWithErrorPopupAsync(RevivePlacement, std::move(token));
}

void ReviveService::TrySendReviveNotAvailableEvent() {
  if (!IsReviveAvailable() && _rewardedAdFacade.IsEnabled())
    _gameplayAdManager.SendRewardAdNotAvailableEvent(RevivePlacement);
}

}  // namespace game
