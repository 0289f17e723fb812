#pragma once

#include <map>

#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/events/StoryEventModule/Infrastructure/ILevelCollectiblesService.h"
#include "game/outside/ABTestingModule/Infrastructure/ICopyCipherHighlightBehavior.h"
#include "game/play/Gameplay/Feature/Phrase/PhrasePartHintFactory.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/PhraseCells.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"

namespace game {

// Shows the phrase of a session as cells, and plays on them what happens in the session.
class GameplayPhrasePresenter final : public Object, public IGameplayPhrasePresenter {
 public:
  GameplayPhrasePresenter(std::shared_ptr<PhraseCells> cells, IMultimediaController& multimediaController,
                          ICopyCipherHighlightBehavior& copyCipherHighlightBehavior,
                          PhrasePartHintFactory& phrasePartHintFactory, ITutorialManager& tutorialManager,
                          ILetterCollectibleFactory& letterCollectibleFactory,
                          std::vector<ILevelCollectiblesService*> levelCollectiblesServices);

  void Initialize(GameplayPhraseView& view, IScreenLockController& screenLockController) override;
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  void SetPicture(const PictureModel& picture) override;
  void Dispose() override;

  void SelectLetter(int letterIndex, bool scrollToLetter) override;
  bool IsContentOverflowed() const override { return _view->IsContentOverflowed(); }
  Task<int> WaitForHiddenLetterSelected(CancellationToken token) override {
    return _cells->WaitForHiddenLetterSelected(std::move(token));
  }
  Task<> PlayFlipLettersAnimationAsync(std::vector<const PhraseLetterModel*> letters,
                                       CancellationToken token) override {
    return _cells->PlayFlipLettersAnimationAsync(std::move(letters), std::move(token));
  }
  engine::Vector2 GetLetterPosition(const PhraseLetterModel& letter) override {
    return _cells->GetLetterPosition(letter);
  }
  Ref<engine::Rect> GetScrollHandleRectTransform() override { return _view->GetScrollHandleRectTransform(); }
  engine::Vector2 GetScrollVerticalBarPosition() override { return _view->GetScrollVerticalBarPosition(); }
  Task<> ShowIncorrectLetter(const PhraseLetterModel& letter, const AlphabetLetterModel& enteredLetter,
                             CancellationToken token) override;
  Task<> CompletePhraseAsync(CancellationToken token) override { return _cells->CompletePhraseAsync(std::move(token)); }
  Task<> ScrollToLetterIfNeeded(const PhraseLetterModel& letter, CancellationToken token, float seconds) override {
    return _cells->ScrollToLetterIfNeeded(letter, std::move(token), seconds);
  }
  engine::Vector2 GetHintSize(const PhrasePartHintModel& hint) override { return FrameOf(hint)->GetSize(); }
  void SelectHint(const PhrasePartHintModel& hint) override { FrameOf(hint)->SetSelected(true); }

 private:
  using Cell = PhraseCells::Cell;
  class InputBlock;

  const PhraseModel& Phrase() const { return _cells->Phrase(); }
  const Cell& CellOf(const PhraseLetterModel& letter) const { return _cells->CellOf(letter); }
  const Ref<PhrasePartHintView>& FrameOf(const PhrasePartHintModel& hint) const;

  void PlaceCollectibles(LevelType levelType);
  void FramePartHints();

  // Whether it is marked because it has the same code as the selected one.
  bool IsHighlighted(const PhraseLetterModel& letter, const PhraseLetterModel& selected) const;
  // Marks all of them, or takes the marks away.
  void HighlightSameCode(const PhraseLetterModel& selected, bool isOn);
  // Takes all marks away that the selected letter had brought.
  Task<> DeselectAsync(const PhraseLetterModel& letter, CancellationToken token);
  // Shows a letter that its blocker has freed, unless something else happened to it meanwhile.
  void Unblock(const Cell& cell, const PhraseLetterModel& letter, bool isSelectedNext, const CancellationToken& token);

  // Reactions to the session.
  Task<> MoveCarriageAsync(MoveCarriageAction action, CancellationToken token);
  Task<> UnlockLockerSideAsync(UnlockLockerSideAction action, CancellationToken token);
  Task<> CompleteSingleLockerAsync(CompleteSingleLockerAction action, CancellationToken token);
  Task<> CompleteDoubleLockerAsync(CompleteDoubleLockerAction action, CancellationToken token);
  Task<> DeselectPhrasePartHintAsync(DeselectPhrasePartHintLettersAction action, CancellationToken);
  Task<> SelectPhrasePartHintAsync(SelectPhrasePartHintLettersAction action, CancellationToken);
  Task<> HidePhrasePartHintAsync(HidePhrasePartHintLettersAction action, CancellationToken token);
  Task<> CompleteCountdownAsync(CompleteCountdownAction action, CancellationToken token);
  Task<> UpdateCountdownCounterAsync(UpdateCountdownCounterAction action, CancellationToken token);
  Task<> CompleteScratchAsync(CompleteScratchAction action, CancellationToken token);

  const std::shared_ptr<PhraseCells> _cells;
  IMultimediaController& _multimediaController;
  ICopyCipherHighlightBehavior& _copyCipherHighlightBehavior;
  PhrasePartHintFactory& _phrasePartHintFactory;
  ITutorialManager& _tutorialManager;
  ILetterCollectibleFactory& _letterCollectibleFactory;
  const std::vector<ILevelCollectiblesService*> _levelCollectiblesServices;

  Ref<GameplayPhraseView> _view;
  IScreenLockController* _screenLockController = nullptr;
  std::shared_ptr<IGameSession> _session;
  Reactions _reactions;

  const PhraseLetterModel* _shownAsSelected = nullptr;
  std::map<const PhrasePartHintModel*, Ref<PhrasePartHintView>> _frames;
  std::map<const PhraseBlockModel*, CancellationTokenSource> _runningCounters;
};

}  // namespace game
