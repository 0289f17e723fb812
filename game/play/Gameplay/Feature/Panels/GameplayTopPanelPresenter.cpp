/*
 * Wires the parts of the top panel that the view really has, then feeds each of them the current
 * session. Initialize must come before SetGameSession, which reads the stored view, and a session
 * must be set before the settings button is tapped, as its handler asks the session for level and
 * state.
 */
#include "game/play/Gameplay/Feature/Panels/GameplayTopPanelPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

void GameplayTopPanelPresenter::Initialize(GameplayTopPanelView& view) {
  _view = view;
  if (view.localizationTextComponent) view.localizationTextComponent->Localize(_l12);
  if (view.quoteHintView) _quoteHint->Initialize(*view.quoteHintView);
  if (view.phrasePartHintView) _phrasePartHint->Initialize(*view.phrasePartHintView);
  if (view.gameplayCornerPaperView) _cornerPaper->Initialize(*view.gameplayCornerPaperView);
  _settingsClicked = view.SettingsButtonClicked().Subscribe([this] {
    // From there one can start again, and would lose a win that is still being celebrated. A loss opens its own popup.
    if (IsAllLettersCompleted(*_gameSession->Level()) || _gameSession->State() == GameSessionState::LevelFailed) return;
    _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
    OpenSettings();
  });
}

void GameplayTopPanelPresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  _gameSession = std::move(gameSession);
  // The same checks as in Initialize, so a part that never got its view gets no session either.
  if (_view->quoteHintView) _quoteHint->SetGameSession(_gameSession);
  if (_view->phrasePartHintView) _phrasePartHint->SetGameSession(_gameSession);
  if (_view->gameplayCornerPaperView) _cornerPaper->SetGameSession(_gameSession);
}

void GameplayTopPanelPresenter::OpenSettings(const Route& route) {
  // The settings popup reads the level from this parameter, for its music, its restart and its
  // analytics.
  NavigationOptions options({{kLevelParameter, _gameSession->Level()}});
  _navigation.Navigate(route, options.KeepMemory()).Forget();
}

void GameplayTopPanelPresenter::Dispose() {
  _settingsClicked = {};
  // Runs for all three parts, even those the view lacks, so their Dispose must also work without
  // an Initialize before it.
  _quoteHint->Dispose();
  _phrasePartHint->Dispose();
  _cornerPaper->Dispose();
}

}  // namespace game
