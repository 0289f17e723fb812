#include "game/duels/MultiplayerGameplay/Feature/Popups/MultiplayerResultViews.h"

#include "engine/animation/Tween.h"

namespace game {
namespace {

engine::AnimationId TriggerOf(MatchResultState state) {
  constexpr const char* kTriggers[] = {"PlayerWin", "PlayerLose", "PlayerDraw"};
  return kTriggers[static_cast<int>(state)];
}

}  // namespace

void MultiplayerTitlesResultPopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("titleAnimator", titleAnimator);
}

Task<> MultiplayerTitlesResultPopupView::PlayResultAnimationAsync(MatchResultState state, CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(titleAnimator, TriggerOf(state), std::move(token));
}

Task<> MultiplayerTitlesResultPopupView::HideTitleAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(titleAnimator, "HideTitle", std::move(token));
}

void MatchParticipantPanelView::Bind(Fields& fields) {
  fields("animator", animator)("participantContainer", participantContainer);
  fields("levelScore", levelScore)("totalScore", totalScore)("modifierScore", modifierScore);
  fields("winEffects", winEffects)("loseEffects", loseEffects);
  fields("OnPlatformLift", this, &MatchParticipantPanelView::OnPlatformLift);
}

void MatchParticipantPanelView::SetScores(int level, int total, int modifier) {
  levelScore->SetText(std::to_string(level));
  totalScore->SetText(std::to_string(total));
  modifierScore->SetText(std::to_string(modifier));
}

void MatchParticipantPanelView::SetResultEffects(MatchResultState state) {
  for (const auto& effect : winEffects) effect->SetActive(state != MatchResultState::Lose);
  for (const auto& effect : loseEffects) effect->SetActive(state == MatchResultState::Lose);
}

void MatchParticipantPanelView::AttachParticipant(Ref<BaseCharacterView> participant) {
  participant->SetParent(participantContainer, false);
  _participant = participant;
}

void MatchParticipantPanelView::PlayResultState(MatchResultState state) {
  animator->SetTrigger(TriggerOf(state));
  // Whoever has lost has tea, and no reason to be sad.
  if (_participant && state != MatchResultState::Lose)
    _participant->PlayEmotion(CharacterEmotionType::Happiness, {}).Forget();
}

void MatchParticipantPanelView::AnimateScoreIncrease(int totalValue, int modifierValue, float seconds) {
  const Ref<engine::Text> text = totalScore;
  const engine::Property<int> shown([text] { return static_cast<bool>(text); }, [totalValue] { return totalValue; },
                                    [text](int value) { text->SetText(std::to_string(value)); });
  engine::Tween::FromTo(shown, totalValue, std::max(0, totalValue + modifierValue), seconds)
      .SetEase(engine::Ease::Linear);
}

void GameplayMultiplayerResultPopupView::Bind(Fields& fields) {
  using Self = GameplayMultiplayerResultPopupView;
  PopupView::Bind(fields);
  fields("resultAnimator", resultAnimator)("backToLobbyBtn", backToLobbyBtn)("winEffect", winEffect);
  fields("fullQuoteText", fullQuoteText)("copyRightText", copyRightText);
  fields("playerPanel", participantPanels.player)("opponentPanel", participantPanels.opponent);
  fields("HandleResultParticipantAnimationEvent", this, &Self::HandleResultParticipantAnimationEvent);
  fields("OnPlatformsFinalPositionReached", this, &Self::OnPlatformsFinalPositionReached);
  fields("OnPhraseBoardAppeared", this, &Self::OnPhraseBoardAppeared);
  fields("OnQuoteTextRevealed", this, &Self::OnQuoteTextRevealed);
}

void GameplayMultiplayerResultPopupView::PlayResultAnimations() {
  resultAnimator->SetTrigger("WellDone");
  resultAnimator->SetTrigger("FinalQuote");
}

}  // namespace game
