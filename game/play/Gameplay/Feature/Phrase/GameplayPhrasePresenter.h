#pragma once

#include <map>

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/events/StoryEventModule/Infrastructure/ILevelCollectiblesService.h"
#include "game/outside/ABTestingModule/Infrastructure/ICopyCipherHighlightBehavior.h"
#include "game/play/Gameplay/Feature/Phrase/PhrasePartHintFactory.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"
#include "game/play/Gameplay/Infrastructure/IPhraseBlockFactory.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"
#include "game/play/Gameplay/Infrastructure/TextPhraseBlockView.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"

namespace game {

// Shows the phrase of a session as cells, and plays on them what happens in the session.
class GameplayPhrasePresenter final : public engine::Object, public IGameplayPhrasePresenter {
 public:
  GameplayPhrasePresenter(IPhraseBlockFactory<TextPhraseBlockView>& textFactory,
                          IPhraseBlockFactory<LetterPhraseBlockView>& letterFactory,
                          IMultimediaController& multimediaController,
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
  engine::Task<int> WaitForHiddenLetterSelected(engine::CancellationToken token) override {
    return _hiddenLetter.Wait(std::move(token));
  }
  engine::Task<> PlayFlipLettersAnimationAsync(std::vector<const PhraseLetterModel*> letters,
                                               engine::CancellationToken token) override;
  engine::Vector2 GetLetterPosition(const PhraseLetterModel& letter) override;
  engine::Ref<engine::Rect> GetScrollHandleRectTransform() override { return _view->GetScrollHandleRectTransform(); }
  engine::Vector2 GetScrollVerticalBarPosition() override { return _view->GetScrollVerticalBarPosition(); }
  engine::Task<> ShowIncorrectLetter(const PhraseLetterModel& letter, const AlphabetLetterModel& enteredLetter,
                                     engine::CancellationToken token) override;
  engine::Task<> CompletePhraseAsync(engine::CancellationToken token) override;
  engine::Task<> ScrollToLetterIfNeeded(const PhraseLetterModel& letter, engine::CancellationToken token,
                                        float seconds) override;
  engine::Vector2 GetHintSize(const PhrasePartHintModel& hint) override { return FrameOf(hint)->GetSize(); }
  void SelectHint(const PhrasePartHintModel& hint) override { FrameOf(hint)->SetSelected(true); }

 private:
  using Cell = engine::Ref<LetterPhraseBlockView>;
  struct Block {
    engine::Ref<BasePhraseBlockView> view;
    int lineIndex;
  };
  class InputBlock;

  const PhraseModel& Phrase() const { return _session->Level()->phrase; }
  const Cell& CellOf(const PhraseLetterModel& letter) const;
  const engine::Ref<PhrasePartHintView>& FrameOf(const PhrasePartHintModel& hint) const;

  void BuildPhrase();
  Cell CreateLetter(const PhraseBlockModel& block, const PhraseLineModel& line, int lineIndex);
  void PlaceCollectibles(LevelType levelType);
  void FramePartHints();
  void OnLetterClicked(const PhraseLetterModel& letter);

  const Cell& ShowOwnLetter(const PhraseLetterModel& letter);

  // Whether it is marked because it has the same code as the selected one.
  bool IsHighlighted(const PhraseLetterModel& letter, const PhraseLetterModel& selected) const;
  // Marks all of them, or takes the marks away.
  void HighlightSameCode(const PhraseLetterModel& selected, bool isOn);
  // Takes all marks away that the selected letter had brought.
  engine::Task<> DeselectAsync(const PhraseLetterModel& letter, engine::CancellationToken token);
  // Shows a letter that its blocker has freed, unless something else happened to it meanwhile.
  void Unblock(const Cell& cell, const PhraseLetterModel& letter, bool isSelectedNext,
               const engine::CancellationToken& token);

  // Reactions to the session.
  template <class Action>
  void React(engine::Task<> (GameplayPhrasePresenter::*reaction)(Action, engine::CancellationToken));
  engine::Task<> CompleteLettersAsync(CompletePhraseLetterAction action, engine::CancellationToken token);
  engine::Task<> OpenCorrectLetterAsync(OpenCorrectPhraseLetterAction action, engine::CancellationToken token);
  engine::Task<> MoveCarriageAsync(MoveCarriageAction action, engine::CancellationToken token);
  engine::Task<> UnlockLockerSideAsync(UnlockLockerSideAction action, engine::CancellationToken token);
  engine::Task<> CompleteSingleLockerAsync(CompleteSingleLockerAction action, engine::CancellationToken token);
  engine::Task<> CompleteDoubleLockerAsync(CompleteDoubleLockerAction action, engine::CancellationToken token);
  engine::Task<> DeselectPhrasePartHintAsync(DeselectPhrasePartHintLettersAction action, engine::CancellationToken);
  engine::Task<> SelectPhrasePartHintAsync(SelectPhrasePartHintLettersAction action, engine::CancellationToken);
  engine::Task<> HidePhrasePartHintAsync(HidePhrasePartHintLettersAction action, engine::CancellationToken token);
  engine::Task<> CompleteCountdownAsync(CompleteCountdownAction action, engine::CancellationToken token);
  engine::Task<> UpdateCountdownCounterAsync(UpdateCountdownCounterAction action, engine::CancellationToken token);
  engine::Task<> CompleteScratchAsync(CompleteScratchAction action, engine::CancellationToken token);

  engine::Task<> FlipLineAsync(std::vector<const PhraseLetterModel*> letters, engine::CancellationToken token);

  IPhraseBlockFactory<TextPhraseBlockView>& _textFactory;
  IPhraseBlockFactory<LetterPhraseBlockView>& _letterFactory;
  IMultimediaController& _multimediaController;
  ICopyCipherHighlightBehavior& _copyCipherHighlightBehavior;
  PhrasePartHintFactory& _phrasePartHintFactory;
  ITutorialManager& _tutorialManager;
  ILetterCollectibleFactory& _letterCollectibleFactory;
  const std::vector<ILevelCollectiblesService*> _levelCollectiblesServices;

  engine::Ref<GameplayPhraseView> _view;
  IScreenLockController* _screenLockController = nullptr;
  std::shared_ptr<IGameSession> _session;
  std::vector<engine::Subscription> _reactions;

  std::vector<Block> _blocks;  // by their index in the phrase
  std::vector<Cell> _cells;    // by the index of their letter
  const PhraseLetterModel* _shownAsSelected = nullptr;
  std::vector<engine::Subscription> _clicks;
  std::map<const PhrasePartHintModel*, engine::Ref<PhrasePartHintView>> _frames;
  std::map<const PhraseBlockModel*, engine::CancellationTokenSource> _runningCounters;
  PlayerInput<int> _hiddenLetter;
};

}  // namespace game
