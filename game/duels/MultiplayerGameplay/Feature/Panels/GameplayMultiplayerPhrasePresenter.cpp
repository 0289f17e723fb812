#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerPhrasePresenter.h"

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

void GameplayMultiplayerPhrasePresenter::Initialize(GameplayMultiplayerPhraseView& view,
                                                    std::shared_ptr<ISynchronizedGameSession> session) {
  _view = view;
  _cells->Show(*view.phraseView, *session);
  _reactions.Add(*session, *this, &GameplayMultiplayerPhrasePresenter::ScrollToLineAsync);
  _reactions.Add(*session, *this, &GameplayMultiplayerPhrasePresenter::MoveCarriageAsync);
  _reactions.Add(*session, *this, &GameplayMultiplayerPhrasePresenter::UpdateIndicators);
  _reactions.Add(*session, *this, &GameplayMultiplayerPhrasePresenter::ShowMistakeAsync);
  _reactions.Add(*session, *this, &GameplayMultiplayerPhrasePresenter::ShowScoreAsync);
}

void GameplayMultiplayerPhrasePresenter::Dispose() {
  _cells->Dispose();
  _scoreIndicators.Dispose();
}

void GameplayMultiplayerPhrasePresenter::SelectLetter(int letterIndex) {
  CellAt(letterIndex)->Select();
  _cells->ScrollToLetterIfNeeded(LetterAt(letterIndex), {}).Forget();
}

Task<> GameplayMultiplayerPhrasePresenter::PlayFlipLettersAnimationAsync(CancellationToken token) {
  std::vector<const PhraseLetterModel*> letters;
  for (const PhraseLetterModel& letter : _cells->Phrase().letters) letters.push_back(&letter);
  return _cells->PlayFlipLettersAnimationAsync(std::move(letters), std::move(token));
}

Task<> GameplayMultiplayerPhrasePresenter::ShowIncorrectLetter(const PhraseLetterModel& letter,
                                                               const AlphabetLetterModel& enteredLetter,
                                                               CancellationToken token) {
  co_await _cells->ShowIncorrectLetter(letter, enteredLetter, token);
  // Meanwhile a hint may have opened it.
  if (letter.state != PhraseLetterState::Hidden) co_return;
  const PhraseCells::Cell& cell = _cells->CellOf(letter);
  (letter.index == _cells->Phrase().carriageIndex ? cell->SelectAsync(token) : cell->DeselectAsync(token)).Forget();
}

Task<> GameplayMultiplayerPhrasePresenter::ScrollToLineAsync(ScrollPhraseToLineAction action, CancellationToken token) {
  return _cells->ScrollToLetterIfNeeded(LetterAt(action.toIndex), std::move(token));
}

Task<> GameplayMultiplayerPhrasePresenter::MoveCarriageAsync(MoveCarriageAction action, CancellationToken token) {
  std::vector<Task<>> moving;
  if (action.fromIndex >= 0 && LetterAt(action.fromIndex).state == PhraseLetterState::Hidden)
    moving.push_back(CellAt(action.fromIndex)->DeselectAsync(token));
  moving.push_back(CellAt(action.toIndex)->SelectAsync(token));
  moving.push_back(_cells->ScrollToLetterIfNeeded(LetterAt(action.toIndex), token));
  return engine::WhenAll(std::move(moving));
}

void GameplayMultiplayerPhrasePresenter::UpdateIndicators(const UpdatePhraseLetterIndicatorAction&) {
  for (const PhraseLetterModel& letter : _cells->Phrase().letters)
    _cells->CellOf(letter)->SetIndicator(static_cast<int>(GetIndicatorType(letter)));
}

Task<> GameplayMultiplayerPhrasePresenter::ShowMistakeAsync(ShowIncorrectPhraseLetterAction action,
                                                            CancellationToken token) {
  _multimediaController.Play(AudioSoundParams::ValidationIncorrect, VibrationPattern::MediumImpact);
  co_await ShowIncorrectLetter(*action.letter, *action.enteredLetter, token);
  _multimediaController.PlayHapticFeedback(VibrationPattern::RigidImpact);
}

Task<> GameplayMultiplayerPhrasePresenter::ShowScoreAsync(ShowScoreIndicatorsAction action, CancellationToken token) {
  std::vector<ScoreIndicatorRequest> requests;
  for (const ScoreIndicatorData& indicator : action.indicators)
    requests.push_back({indicator, CellAt(action.index)->DotContainer()});
  return _scoreIndicators.EnqueueIndicatorAsync(std::move(requests), std::move(token));
}

}  // namespace game
