#include "game/player/ProfileModule/Feature/Popup/ProfileButtonIconPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/player/ProfileModule/Infrastructure/ProfileConstants.h"

namespace game {

void ProfileButtonIconPresenter::Initialize(ProfileButtonView& view) {
  _view = view;
  const bool isOffered = _settings->ProfileOpenLevel() > 0;
  view.Owner().SetActive(isOffered);
  if (!isOffered) return;
  _badge = _notifications.CreateNotification(ProfileConstants::NotificationStatusId, view.NotificationContainer());
  ShowPlayer();
  UpdateInteraction();

  _subscriptions.push_back(view.ButtonClicked.Subscribe([this] {
    _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
    OpenProfile().Forget();
  }));
  _subscriptions.push_back(_profileService.RewardFlyEnded.Subscribe([this] {
    if (!_profileService.IsProfilePopupOpened()) _notifications.Add(ProfileConstants::NotificationStatusId);
  }));
  _subscriptions.push_back(_characterController.CharacterChanged.Subscribe([this] { ShowPlayer(); }));
  _subscriptions.push_back(_frameController.OnFrameChanged.Subscribe([this] { ShowPlayer(); }));
}

void ProfileButtonIconPresenter::ShowPlayer() {
  _view->SetImages(_characterController.GetCharacterCurrentSpriteByID(), _frameController.GetCurrentFrameSprite());
}

void ProfileButtonIconPresenter::UpdateInteraction() {
  if (_isDisposed || !_view) return;
  const bool isActive = _profileService.IsTutorialComplete() &&
                        _journeyProgressModel.GetTotalLevelsCompleted() >= _settings->ProfileOpenLevel();
  _view->ChangeEditStatus(isActive);
  _view->CanInteract(isActive);
}

Task<> ProfileButtonIconPresenter::OpenProfile() {
  _notifications.Remove(ProfileConstants::NotificationStatusId);
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::ProfilePopup, NavigationOptions().KeepMemory());
  UpdateInteraction();
}

void ProfileButtonIconPresenter::Dispose() {
  _isDisposed = true;
  _subscriptions.clear();
  _badge.reset();
}

}  // namespace game
