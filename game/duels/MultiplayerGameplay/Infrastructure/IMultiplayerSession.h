#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/MoveActionData.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/ParticipantProfile.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/SessionType.h"

namespace game {

class IGameplayMultiplayerContext;

// One side of a duel: it says what it does next, does it, and counts its points.
class IMultiplayerSession {
 public:
  virtual ~IMultiplayerSession() = default;
  virtual game::SessionType SessionType() const = 0;
  virtual const std::shared_ptr<BaseProfileModel>& ProfileModel() const = 0;
  virtual void SetProfileModel(std::shared_ptr<BaseProfileModel> profile) = 0;
  // The screen and the phrase, which stay for the whole duel.
  virtual void SetGameContext(std::shared_ptr<IGameplayMultiplayerContext> context) = 0;

  // Its next move. Without one it ends with the token, and the move counts for nothing.
  virtual Task<MoveActionData> WaitForInputAsync(int remainingTurns, CancellationToken token) = 0;
  // Makes the move, and tells whether it was right.
  virtual Task<bool> ExecuteTurnStepAsync(MoveActionData move, CancellationToken token) = 0;
  // The other side made a move that used a turn.
  virtual Task<> ProceedOpponentMoveAsync(bool isCorrect, CancellationToken token) = 0;
};

}  // namespace game
