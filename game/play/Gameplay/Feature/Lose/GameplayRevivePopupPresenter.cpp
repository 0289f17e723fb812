/*
 * Runs the second chance of the lose popup and the warning that goes with it. Initialize must come
 * first, because the other methods work on the view it stores. ProcessReviveAsync takes a free
 * revive if there is one, otherwise it goes through an ad, and it activates the revive only once
 * it is granted.
 */
#include "game/play/Gameplay/Feature/Lose/GameplayRevivePopupPresenter.h"

#include "engine/data/Log.h"

namespace game {

void GameplayRevivePopupPresenter::Initialize(GameLosePopupView& popupView) {
  _view = popupView;
  _view->reviveButton->SetActive(_reviveService.IsReviveButtonActive());
  _view->reviveButton->SetFreeLabelActive(_reviveService.IsFreeReviveAvailable());
  _view->reviveButton->SetDescriptionText(_l12["gameplay_mistakes_popup/revive_action"].value_or(""));
  _reviveService.TrySendReviveNotAvailableEvent();
}

Task<bool> GameplayRevivePopupPresenter::ProcessReviveAsync(CancellationToken token) {
  // Changes the look of the button only; whether the revive is free is asked of the service below.
  _view->reviveButton->SetFreeLabelActive(false);
  _feedback.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  bool isGranted = _reviveService.IsFreeReviveAvailable();
  if (!isGranted) isGranted = co_await WatchAdAsync(token);
  if (isGranted) _reviveService.ActivateRevive();
  co_return isGranted;
}

Task<bool> GameplayRevivePopupPresenter::WatchAdAsync(CancellationToken token) {
  // An exception ends up as false, the same answer as an ad without a reward, so the caller has a
  // single case of failure to handle.
  try {
    const RewardAdResult ad = co_await _reviveService.RequestReviveAsync(token);
    co_return ad.hasReward;
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
  co_return false;
}

void GameplayRevivePopupPresenter::ShowProgressLossConfirmation() {
  _view->SetProgressLostText(_l12["gameplay_mistakes_popup/warning_desc"].value_or(""));
  _view->PlayLossProgressConfirmation();
}

}  // namespace game
