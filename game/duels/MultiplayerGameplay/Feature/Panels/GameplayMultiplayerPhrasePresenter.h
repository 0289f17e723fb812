#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Panels/MultiplayerPanelViews.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IScoreIndicatorsQueue.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPanels.h"
#include "game/play/Gameplay/Infrastructure/PhraseCells.h"

namespace game {

// The phrase of a duel: its cells tell what their letters are worth, and points pop up over them.
class GameplayMultiplayerPhrasePresenter final : public Object, public IGameplayMultiplayerPhrasePresenter {
 public:
  GameplayMultiplayerPhrasePresenter(std::shared_ptr<PhraseCells> cells, IMultimediaController& multimediaController,
                                     IScoreIndicatorsQueue& scoreIndicators)
      : _cells(std::move(cells)), _multimediaController(multimediaController), _scoreIndicators(scoreIndicators) {}

  void Initialize(GameplayMultiplayerPhraseView& view, std::shared_ptr<ISynchronizedGameSession> session) override;
  void SelectLetter(int letterIndex) override;
  Task<int> WaitForHiddenLetterSelected(CancellationToken token) override {
    return _cells->WaitForHiddenLetterSelected(std::move(token));
  }
  Task<> PlayFlipLettersAnimationAsync(CancellationToken token) override;
  Task<> ShowIncorrectLetter(const PhraseLetterModel& letter, const AlphabetLetterModel& enteredLetter,
                             CancellationToken token) override;
  Task<> CompletePhraseAsync(CancellationToken token) override { return _cells->CompletePhraseAsync(std::move(token)); }
  engine::Vector2 GetLetterCarriagePosition(int letterIndex) override {
    return _cells->GetLetterPosition(LetterAt(letterIndex));
  }
  void SimulateLetterClick(int letterIndex) override { CellAt(letterIndex)->SimulateLetterClick(); }
  void SetInputLocked(bool isLocked) override { _view->SetInputLocked(isLocked); }
  void Dispose() override;

 private:
  const PhraseLetterModel& LetterAt(int index) const { return _cells->Phrase().letters.at(index); }
  const PhraseCells::Cell& CellAt(int index) const { return _cells->CellOf(LetterAt(index)); }

  Task<> ScrollToLineAsync(ScrollPhraseToLineAction action, CancellationToken token);
  Task<> MoveCarriageAsync(MoveCarriageAction action, CancellationToken token);
  void UpdateIndicators(const UpdatePhraseLetterIndicatorAction&);
  Task<> ShowMistakeAsync(ShowIncorrectPhraseLetterAction action, CancellationToken token);
  Task<> ShowScoreAsync(ShowScoreIndicatorsAction action, CancellationToken token);

  const std::shared_ptr<PhraseCells> _cells;
  IMultimediaController& _multimediaController;
  IScoreIndicatorsQueue& _scoreIndicators;
  Ref<GameplayMultiplayerPhraseView> _view;
  Reactions _reactions;
};

}  // namespace game
