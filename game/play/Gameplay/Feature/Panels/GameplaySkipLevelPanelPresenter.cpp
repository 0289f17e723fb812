/*
 * Localizes the skip panel, plays a sound when its hint opens, and passes the player's
 * confirmation on to whoever waits for it.
 */
#include "game/play/Gameplay/Feature/Panels/GameplaySkipLevelPanelPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

void GameplaySkipLevelPanelPresenter::Initialize(GameplaySkipLevelPanelView& view) {
  _view = view;
  view.LocalizationComponent().Localize(_l12);
  _hintOpened = view.HintOpened.Subscribe(
      [this] { _multimediaController.Play(AudioSoundParams::HintToggle, VibrationPattern::Selection); });
}

Task<bool> GameplaySkipLevelPanelPresenter::WaitSkipButtonClick(CancellationToken token) {
  // The sound comes after the await, so the tap that only opens the hint gets HintToggle instead.
  const bool isConfirmed = co_await _view->WaitSkipButtonClick(token);
  _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  co_return isConfirmed;
}

}  // namespace game
