#include "game/play/Gameplay/Feature/Panels/GameplaySkipLevelPanelPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

void GameplaySkipLevelPanelPresenter::Initialize(GameplaySkipLevelPanelView& view) {
  _view = view;
  view.LocalizationComponent().Localize(_l12);
  _hintOpened = view.HintOpened.Subscribe([this] { Play(AudioSoundParams::HintToggle); });
}

Task<bool> GameplaySkipLevelPanelPresenter::WaitSkipButtonClick(CancellationToken token) {
  const bool isConfirmed = co_await _view->WaitSkipButtonClick(token);
  Play(AudioSoundParams::GameButtonClick);
  co_return isConfirmed;
}

void GameplaySkipLevelPanelPresenter::Play(const std::string& sound) {
  _multimediaController.PlaySound(sound);
  _multimediaController.PlayHapticFeedback(VibrationPattern::Selection);
}

}  // namespace game
