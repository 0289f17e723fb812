#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/play/Gameplay/Infrastructure/GameActions.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"
#include "game/play/Gameplay/Infrastructure/IPhraseBlockFactory.h"
#include "game/play/Gameplay/Infrastructure/LetterPhraseBlockView.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"
#include "game/play/Gameplay/Infrastructure/Reactions.h"
#include "game/play/Gameplay/Infrastructure/TextPhraseBlockView.h"

namespace game {

// A phrase on the screen: its cells open and complete with their letters, and the player taps them. What a screen does
// with them beyond that is its own.
class PhraseCells final : public Object {
 public:
  using Cell = Ref<LetterPhraseBlockView>;
  struct Block {
    Ref<BasePhraseBlockView> view;
    int lineIndex;
  };

  PhraseCells(IPhraseBlockFactory<TextPhraseBlockView>& textFactory,
              IPhraseBlockFactory<LetterPhraseBlockView>& letterFactory, IMultimediaController& multimediaController)
      : _textFactory(textFactory), _letterFactory(letterFactory), _multimediaController(multimediaController) {}

  // Shows the phrase of a session in place of the one before, and follows what happens to its letters.
  template <class Session>
  void Show(GameplayPhraseView& view, Session& session) {
    _reactions.Clear();
    _reactions.Add(session, *this, &PhraseCells::CompleteLettersAsync);
    _reactions.Add(session, *this, &PhraseCells::OpenCorrectLetterAsync);
    BuildPhrase(view, session.Level());
  }
  // Stops listening to the player.
  void Dispose() { _clicks.clear(); }

  const PhraseModel& Phrase() const { return _level->phrase; }
  // By their index in the phrase.
  const std::vector<Block>& Blocks() const { return _blocks; }
  const Cell& CellOf(const PhraseLetterModel& letter) const;
  engine::Vector2 GetLetterPosition(const PhraseLetterModel& letter) const;
  Task<> ScrollToLetterIfNeeded(const PhraseLetterModel& letter, CancellationToken token,
                                float seconds = kScrollSeconds) const;

  // The index of the next hidden letter that the player taps.
  Task<int> WaitForHiddenLetterSelected(CancellationToken token) { return _hiddenLetter.Wait(std::move(token)); }

  // Ends when the mistake has been seen.
  Task<> ShowIncorrectLetter(const PhraseLetterModel& letter, const AlphabetLetterModel& enteredLetter,
                             CancellationToken token);
  Task<> CompletePhraseAsync(CancellationToken token);
  // The letters hop up one after another, and come down together.
  Task<> PlayFlipLettersAnimationAsync(std::vector<const PhraseLetterModel*> letters, CancellationToken token);

 private:
  static constexpr float kScrollSeconds = 0.3f;

  void BuildPhrase(GameplayPhraseView& view, std::shared_ptr<const LevelModel> level);
  Cell CreateLetter(const PhraseBlockModel& block, const PhraseLineModel& line, int lineIndex);
  void OnLetterClicked(const PhraseLetterModel& letter);

  const Cell& ShowOwnLetter(const PhraseLetterModel& letter) const;
  Task<> OpenCorrectLetterAsync(OpenCorrectPhraseLetterAction action, CancellationToken token);
  Task<> CompleteLettersAsync(CompletePhraseLetterAction action, CancellationToken token);
  Task<> FlipLineAsync(std::vector<const PhraseLetterModel*> letters, CancellationToken token);

  IPhraseBlockFactory<TextPhraseBlockView>& _textFactory;
  IPhraseBlockFactory<LetterPhraseBlockView>& _letterFactory;
  IMultimediaController& _multimediaController;

  Ref<GameplayPhraseView> _view;
  std::shared_ptr<const LevelModel> _level;
  std::vector<Block> _blocks;
  std::vector<Cell> _cells;  // by the index of their letter
  std::vector<Subscription> _clicks;
  Reactions _reactions;
  PlayerInput<int> _hiddenLetter;
};

}  // namespace game
