#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerSession.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPanels.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

// Runs a duel: the sides take turns until the phrase is solved.
class IMatchRoundController {
 public:
  virtual ~IMatchRoundController() = default;
  // Once, when the phrase is solved.
  Event<> LevelCompleted;

  // Says who begins, and shows both sides.
  virtual void Initialize(Sides<std::shared_ptr<IMultiplayerSession>> sessions,
                          std::shared_ptr<IGameplayMultiplayerContext> context) = 0;
  // Goes on until the phrase is solved or the token is cancelled; a second call does nothing.
  virtual void StartRoundSequenceAsync(CancellationToken token) = 0;
  // Holds the time; cancel the token, too.
  virtual void StopRoundSequence() = 0;
  virtual void Dispose() = 0;
};

// What the lesson's script has the first duel do, step by step. Each ends when the step is over.
class ITutorialMatchRoundController {
 public:
  virtual ~ITutorialMatchRoundController() = default;
  // Announces a side's round; no time runs yet.
  virtual Task<> ShowParticipantTurn(SessionType side, CancellationToken token) = 0;
  virtual Task<> StartPlayerRound(CancellationToken token) = 0;
  // Ends with the opponent's time, which runs without it.
  virtual Task<> StartTimerOpponentRound(CancellationToken token) = 0;
  virtual Task<> EnterCorrectOpponentMove(CancellationToken token) = 0;
  virtual Task<> EnterIncorrectOpponentMove(CancellationToken token) = 0;
  // Ends when the time has run out; at once where none is left.
  virtual Task<> ResumeTimerAsync(CancellationToken token) = 0;
  // From here on it is a duel like any other, and the player's turn. Does nothing once that has begun.
  virtual void StartGeneralGameplayMode(CancellationToken token) = 0;
  virtual void PauseTimer() = 0;
};

// The lesson of the first duel.
class IMultiplayerGameplayTutorialTypePresenter : public virtual ITutorialPresenter {
 public:
  // All three stay until the lesson is disposed of.
  virtual void Initialize(Ref<TutorialContainerView> container, IGameplayMultiplayerContext& context,
                          ITutorialMatchRoundController& controller) = 0;
  // Ends what plays, and takes everything from the screen.
  virtual void Dispose() = 0;
};

class IMatchRoundControllerFactory {
 public:
  virtual ~IMatchRoundControllerFactory() = default;
  virtual std::shared_ptr<IMatchRoundController> Create(bool isTutorial) = 0;
};

}  // namespace game
