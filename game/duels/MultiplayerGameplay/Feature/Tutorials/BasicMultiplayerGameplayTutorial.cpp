#include "game/duels/MultiplayerGameplay/Feature/Tutorials/BasicMultiplayerGameplayTutorial.h"

#include "engine/core/Waits.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerTutorialItemNames.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"

namespace game {
namespace {

constexpr double kOpponentThinkingTime = 3.5, kDelayBetweenMoveEntry = 1;  // seconds

}  // namespace

void BasicMultiplayerGameplayTutorialPresenter::Initialize(Ref<TutorialContainerView> container,
                                                           IGameplayMultiplayerContext& context,
                                                           ITutorialMatchRoundController& controller) {
  SetContainer(container->Owner());
  _gameplayContext = &context;
  _tutorialMatchRoundController = &controller;
}

std::vector<std::string> BasicMultiplayerGameplayTutorialPresenter::GetTutorialStepsNames() {
  return {"111_duel player turn",
          "112_duel time and tries description",
          "113_duel points for letters",
          "114_duel enter letters",
          "115_duel opponent turn",
          "116a_duel opponent algorithm",
          "116b_duel mistake",
          "116c_bots_timeout",
          "116d",
          "116e",
          "117_duel players game"};
}

std::vector<BaseTutorialPresenter::Step> BasicMultiplayerGameplayTutorialPresenter::GetTutorialSteps() {
  return {
      [this](auto token) { return _tutorialMatchRoundController->ShowParticipantTurn(SessionType::Player, token); },
      [this](auto token) { return DisplayAttemptCountAndTimeInfo(token); },
      [this](auto token) { return Explain(_rewardCellInfoText, "multiplayer_gameplay_tutorial/slot_rewards", token); },
      [this](auto token) {
        return Explain(_insertPhraseInfoText, "multiplayer_gameplay_tutorial/enter_phrase", token);
      },
      [this](auto token) { return _tutorialMatchRoundController->StartPlayerRound(token); },
      [this](auto token) { return _tutorialMatchRoundController->ShowParticipantTurn(SessionType::Opponent, token); },
      [this](auto token) { return WaitForOpponentThinkingTime(token); },
      [this](auto token) { return WaitForOpponentEnterCorrectLettersStep(token); },
      [this](auto token) { return WaitForOpponentEnterIncorrectLettersStep(token); },
      [this](auto token) { return WaitForRunOutOfTimeStep(token); },
      [this](auto token) { return WaitForCustomStepCompletion(token); }};
}

Task<> BasicMultiplayerGameplayTutorialPresenter::InitializeTutorial(CancellationToken token) {
  using Names = MultiplayerTutorialItemNames;
  _highlightTimerPanel = co_await Create<IHighlightObjectTutorialItem>(Names::TimerHighlightPanel, token);
  _highlightAmountOfAttemptsPanel = co_await Create<IHighlightObjectTutorialItem>(Names::AttemptsHighlightPanel, token);
  _rewardCellInfoText = co_await Create<IInfoTextTutorialItem>(Names::RewardCellInfoText, token);
  _targetedTooltipText = co_await Create<IInfoTextTutorialItem>(Names::TooltipTimerInfoTextTutorialItem, token);
  _insertPhraseInfoText = co_await Create<IInfoTextTutorialItem>(Names::InsertPhraseInfoText, token);
  _gameplayInfoText = co_await Create<IInfoTextTutorialItem>(Names::KeyboardTooltipZoneInfoText, token);
}

Task<> BasicMultiplayerGameplayTutorialPresenter::Explain(const Info& item, const std::string& textId,
                                                          CancellationToken token) {
  engine::ThrowIfCancelled(token);  // the opponent's time ends quietly when the player leaves
  item->SetText(Text(textId));
  return item->ShowAndWaitForClose(std::move(token));
}

Task<> BasicMultiplayerGameplayTutorialPresenter::DisplayAttemptCountAndTimeInfo(CancellationToken token) {
  const auto& panel = _gameplayContext->TopPanelPresenter();
  _highlightTimerPanel->SetTarget(panel->GetTimerPosition(SessionType::Player));
  _highlightAmountOfAttemptsPanel->SetTarget(panel->GetPanelTurnsPosition(SessionType::Player));
  Task<> reading = Explain(_targetedTooltipText, "multiplayer_gameplay_tutorial/limited_time_info", token);
  co_await ShowDuring(std::move(reading), token, _highlightTimerPanel, _highlightAmountOfAttemptsPanel);
}

// The opponent's time runs meanwhile.
Task<> BasicMultiplayerGameplayTutorialPresenter::WaitForOpponentThinkingTime(CancellationToken token) {
  _tutorialMatchRoundController->StartTimerOpponentRound(token).Forget();
  _gameplayInfoText->SetText(Text("multiplayer_gameplay_tutorial/opponent_wait"));
  co_await ShowDuring(engine::Delay(kOpponentThinkingTime, token), token, _gameplayInfoText);
}

Task<> BasicMultiplayerGameplayTutorialPresenter::WaitForOpponentEnterCorrectLettersStep(CancellationToken token) {
  _tutorialMatchRoundController->PauseTimer();
  co_await _tutorialMatchRoundController->EnterCorrectOpponentMove(token);
  co_await engine::Delay(kDelayBetweenMoveEntry, token);
  co_await Explain(_gameplayInfoText, "multiplayer_gameplay_tutorial/opponent_boosters", token);
  engine::ThrowIfCancelled(token);
  _tutorialMatchRoundController->ResumeTimerAsync(token).Forget();
}

Task<> BasicMultiplayerGameplayTutorialPresenter::WaitForOpponentEnterIncorrectLettersStep(CancellationToken token) {
  co_await engine::Delay(kDelayBetweenMoveEntry, token);
  _tutorialMatchRoundController->PauseTimer();
  co_await _tutorialMatchRoundController->EnterIncorrectOpponentMove(token);
  co_await Explain(_gameplayInfoText, "multiplayer_gameplay_tutorial/opponent_mistake", token);
}

Task<> BasicMultiplayerGameplayTutorialPresenter::WaitForRunOutOfTimeStep(CancellationToken token) {
  co_await _tutorialMatchRoundController->ResumeTimerAsync(token);
  co_await Explain(_gameplayInfoText, "multiplayer_gameplay_tutorial/opponent_time_up", token);
  engine::ThrowIfCancelled(token);
  _tutorialMatchRoundController->StartGeneralGameplayMode(token);
}

void BasicMultiplayerGameplayTutorialCompletionAction::GiveReward() {
  _giftActivityAnalytics.SendGiftClaimedEvent(GiftPlacement::Tutorial);
  _duelAnalytics.SendBasicGameplayTutorialCompletedEvent();
  _boosterManager.AddBoosterTutorialReward(BoosterIds::OpenLetterBooster);
}

}  // namespace game
