#include "game/duels/MultiplayerGameplay/Feature/Rounds/TutorialMatchRoundController.h"

#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/BaseMultiplayerSession.h"

namespace game {
namespace {

constexpr int kOpponentRoundSeconds = 7;

}  // namespace

void TutorialMatchRoundController::Initialize(Sides<std::shared_ptr<IMultiplayerSession>> sessions,
                                              std::shared_ptr<IGameplayMultiplayerContext> context) {
  BaseMatchRoundController::Initialize(std::move(sessions), std::move(context));
  Context().BoostersPresenter()->SetBoostersContainerEnabled(false);
}

void TutorialMatchRoundController::Dispose() {
  _tutorial->Dispose();
  BaseMatchRoundController::Dispose();
}

Task<> TutorialMatchRoundController::PlayTutorial(CancellationToken token) {
  const bool isPlayed = co_await Attempt(LeadThroughLesson(token), token);
  if (isPlayed) co_return;
  _tutorial->Dispose();  // what it has left on the screen
  StartGeneralGameplayMode(token);
}

Task<> TutorialMatchRoundController::LeadThroughLesson(CancellationToken token) {
  _tutorial->Initialize(Context().TutorialPresenter()->TutorialContainerView(), Context(), *this);
  co_await _tutorial->PlayTutorial(token);
}

Task<> TutorialMatchRoundController::ShowParticipantTurn(SessionType side, CancellationToken token) {
  return StartNewRoundAndShowPopupAsync(CalculateFinalRoundTime(side, token), side, token);
}

Task<> TutorialMatchRoundController::StartPlayerRound(CancellationToken token) {
  StartRoundTimer(CalculateFinalRoundTime(SessionType::Player, token), token).Forget();
  co_await ProcessTurnsAsync(SessionType::Player, token);
  ResetRoundTimer();
}

Task<> TutorialMatchRoundController::StartTimerOpponentRound(CancellationToken token) {
  SetCurrentSessionType(SessionType::Opponent);
  SetInputLocked(true);
  return StartRoundTimer(CalculateFinalRoundTime(SessionType::Opponent, token), token);
}

Task<> TutorialMatchRoundController::EnterCorrectOpponentMove(CancellationToken token) {
  const MultiplayerLevelModel& level = *Phrase().Level();
  const PhraseLetterModel* best = nullptr;
  int bestScore = 0;
  for (const PhraseLetterModel& letter : level.phrase.letters) {
    const int score = letter.state == PhraseLetterState::Hidden ? CalculateLetterScore(letter, level) : 0;
    if (score <= bestScore) continue;
    best = &letter;
    bestScore = score;
  }
  if (!best) throw std::logic_error("No best letter found");
  return EnterOpponentMove(best->alphabetLetter->letter, best->index, 2, std::move(token));
}

Task<> TutorialMatchRoundController::EnterIncorrectOpponentMove(CancellationToken token) {
  const MultiplayerLevelModel& level = *Phrase().Level();
  const auto* const hidden = Find(level.phrase.letters, PhraseLetterState::Hidden, &PhraseLetterModel::state);
  if (!hidden) throw std::logic_error("No hidden letter found");
  const auto wrong = std::ranges::find_if(
      level.alphabetLetters, [hidden](const AlphabetLetterModel& letter) { return &letter != hidden->alphabetLetter; });
  return EnterOpponentMove(wrong->letter, hidden->index, 1, std::move(token));
}

Task<> TutorialMatchRoundController::EnterOpponentMove(char16_t key, int letterIndex, int remainingTurns,
                                                       CancellationToken token) {
  MoveActionData move;
  move.inputKey = key;
  move.selectedLetterIndex = letterIndex;
  co_await Session(SessionType::Opponent).ExecuteTurnStepAsync(move, token);
  Task<> shown = Phrase().ExecuteActionReaction(ChangeSessionTurnAction{SessionType::Opponent, remainingTurns}, token);
  co_await shown;
}

void TutorialMatchRoundController::StartGeneralGameplayMode(CancellationToken token) {
  if (std::exchange(_isGeneralMode, true)) return;
  ResetRoundTimer();
  SetCurrentSessionType(SessionType::Player);
  BaseMatchRoundController::StartRoundSequenceAsync(std::move(token));
}

void TutorialMatchRoundController::CompleteLevel() {
  BaseMatchRoundController::CompleteLevel();
  _tutorial->CompleteCustomStep();
}

int TutorialMatchRoundController::CalculateFinalRoundTime(SessionType side, const CancellationToken& token) {
  if (side == SessionType::Opponent) return kOpponentRoundSeconds;
  return BaseMatchRoundController::CalculateFinalRoundTime(side, token);
}

}  // namespace game
