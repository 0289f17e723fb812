#include "game/play/Gameplay/Feature/Tutorials/DailyChallengeTutorials.h"

#include "engine/data/Unicode.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialItems.h"

namespace game {

namespace {

constexpr engine::Vector2 ToolTipOffset{0, -50};

// Its first letter may be open from the start, and must not be filled again.
const PhraseLetterModel& FindLetterToFill(const PhrasePartHintModel& hint) {
  for (const PhraseLetterModel* const letter : hint.letters)
    if (letter->state == PhraseLetterState::Hidden) return *letter;
  return *hint.letters.front();
}

}  // namespace

std::vector<BaseTutorialPresenter::Step> DailyChallengeGameplayTutorialPresenter::GetTutorialSteps() {
  return {[this](auto token) { return SelectFirstLetter(token); },
          [this](auto token) { return ShowWordHintInfo(token); }};
}

Task<> DailyChallengeGameplayTutorialPresenter::InitializeTutorial(CancellationToken token) {
  using Names = GameplayTutorialItemNames;
  _highlightPhraseLetter = co_await Create<IHighlightObjectTutorialItem>(Names::HighlightPhraseLetter, token);
  _infoText = co_await Create<IInfoTextTutorialItem>(Names::InfoKeyboardText, token);
  _tapArea = co_await Create<IInteractableTutorialItem>(TutorialItemNames::InteractableTutorialItem, token);
  _toolTip = co_await Create<IToolTipInfoTextTutorialItem>(TutorialItemNames::ToolTipInfoText, token);
  _highlightWord = co_await Create<IHighlightObjectTutorialItem>(Names::HighlightPhraseHint, token);
  _highlightHint = co_await Create<IHighlightObjectTutorialItem>(Names::HighlightPhraseToolbarHint, token);
}

Task<> DailyChallengeGameplayTutorialPresenter::SelectFirstLetter(CancellationToken token) {
  IGameplayPhrasePresenter& phrase = *Context().PhrasePresenter();
  const std::shared_ptr<PhrasePartHintModel> hint = Level().phrase.hints.front();
  const PhraseLetterModel& letter = FindLetterToFill(*hint);
  Level().phrase.carriageIndex = letter.index;
  _infoText->SetText(Text("daily_challenge/gameplay/tutorial/step1_info"));
  _highlightPhraseLetter->SetTarget(phrase.GetLetterPosition(letter));
  PlayOpenToolTipSound(_multimediaController);
  co_await ShowDuring(_tapArea->ShowAndWaitForInteract(_highlightPhraseLetter->Frame(), token), token, _infoText,
                      _highlightPhraseLetter);
  _multimediaController.Play(AudioSoundParams::LetterBlockClick, VibrationPattern::Selection);
  phrase.SelectLetter(letter.index, true);
  phrase.SelectHint(*hint);
  Context().TopPanelPresenter()->ShowPhraseHint(hint);
}

Task<> DailyChallengeGameplayTutorialPresenter::ShowWordHintInfo(CancellationToken token) {
  IGameplayPhrasePresenter& phrase = *Context().PhrasePresenter();
  const PhrasePartHintModel& hint = *Level().phrase.hints.front();
  const engine::Vector2 position = phrase.GetLetterPosition(*hint.letters.front());
  _toolTip->ShowArrow(false);
  _toolTip->SetTarget(position + ToolTipOffset * _highlightWord->Frame()->WorldScale());
  _toolTip->SetText(Text("daily_challenge/gameplay/tutorial/step2_info", {engine::ToUtf8(GetWord(hint))}));
  _highlightWord->SetTarget(position);
  _highlightWord->SetObjectSize(phrase.GetHintSize(hint));
  _highlightHint->SetTarget(Context().TopPanelPresenter()->GetPhrasePartHintPosition());
  PlayOpenToolTipSound(_multimediaController);
  // Whoever knows the word may type it at once.
  co_await ShowDuring(_toolTip->ShowUntilNextPress(token), token, _highlightHint, _highlightWord);
}

}  // namespace game
