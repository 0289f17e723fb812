#include "game/play/Gameplay/Feature/Panels/GameplayQuoteHintPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/play/Gameplay/Infrastructure/GameplayControls.h"

namespace game {

void GameplayQuoteHintPresenter::Initialize(GameplayQuoteHintView& view) {
  _view = view;
  _handlers.push_back(_controlsService.Subscribe(GameplayControls::QuoteControl, [this](auto) { ShowButton(); }));
  _handlers.push_back(view.HintActionButtonClicked().Subscribe([this] { _click.Complete(_copyright); }));
  _handlers.push_back(view.HintInteracted().Subscribe([this] { CloseTooltip(); }));
}

void GameplayQuoteHintPresenter::SetGameSession(const std::shared_ptr<IGameSession>& gameSession) {
  const LevelLocalizationModel& texts = gameSession->Level()->levelLocalization;
  _copyright = texts.copyright;
  _view->SetHintText(_copyright);
  _view->SetThemeText(texts.theme.value_or(""));
  ShowButton();
  _reaction = gameSession->RegisterActionReaction<OpenTooltipQuoteAction>([this](auto, auto) {
    OpenTooltip();
    return CompletedTask();
  });
}

bool GameplayQuoteHintPresenter::CanTell() const {
  return !_copyright.empty() &&
         _controlsService.GetControlState(GameplayControls::QuoteControl) == ControlState::Unlocked;
}

void GameplayQuoteHintPresenter::ShowButton() {
  if (!_view) return;  // a level that is left unlocks its controls when the screen has gone
  CanTell() ? _view->Show() : _view->Hide();
}

void GameplayQuoteHintPresenter::OpenTooltip() {
  if (!_view || !CanTell()) return;
  _multimediaController.Play(AudioSoundParams::HintToggle, VibrationPattern::SoftImpact);
  _view->SetHintActionButtonEnabled(false);
  _view->Open();
}

void GameplayQuoteHintPresenter::CloseTooltip() {
  _view->SetHintActionButtonEnabled(true);
  _view->Idle();
}

void GameplayQuoteHintPresenter::Dispose() {
  _handlers.clear();
  _click.Cancel();
}

}  // namespace game
