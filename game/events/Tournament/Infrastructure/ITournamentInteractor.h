#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace game {

// The tournament's one door to the backend. What it hears there goes into the session model and the cache.
class ITournamentInteractor {
 public:
  virtual ~ITournamentInteractor() = default;
  // The backend told the state of the tournament.
  Event<const wire::tournament::v1::GetTournamentStateResponse&> StateReceived;
  Event<> TournamentJoined;
  // A join was refused, as the player takes part already.
  Event<> UserAlreadyParticipatingError;
  // This tournament can't go on.
  Event<> Aborted;

  // The last join got no answer.
  virtual bool TournamentJoinConnectionLost() const = 0;
  virtual bool IsJoinInProgress() const = 0;

  // The tournament that the player can join or takes part in; nothing where there is none.
  virtual Task<std::optional<wire::tournament::v1::UserTournament>> GetAvailableTournamentAsync(
      CancellationToken token) = 0;
  // Ends when the join is over, whether or not it was one.
  virtual Task<> JoinTournamentsAsync(int startAddScore, int level, CancellationToken token) = 0;
  // `syncDebt` first sends the trophies that the backend doesn't know yet, `repeated` asks until there is an answer.
  virtual Task<std::optional<wire::tournament::v1::GetTournamentStateResponse>> GetTournamentStateAsync(
      bool syncDebt, std::string participationId, bool repeated, CancellationToken token) = 0;
  // The player has the trophies at once; the task ends when the backend has them, or failed to take them.
  virtual Task<> TryAddTournamentScoreAsync(int64_t addScore, int delayInMs, CancellationToken token) = 0;
  // `ignoreGetState` leaves out to ask for the state before. Nothing where the claim was refused for good.
  virtual Task<std::optional<wire::tournament::v1::ClaimTournamentRewardResponse>> ClaimRewardAsync(
      bool ignoreGetState, CancellationToken token) = 0;
  // Whether the backend took them.
  virtual Task<bool> UpdateUserProfileAsync(std::string name, std::string avatarId, CancellationToken token) = 0;

  // The backend knows of a join whose answer never came: the win that joined counts all the same.
  virtual void CountLostJoin() = 0;
  virtual void IncreasePassedLevels() = 0;
  virtual void TryIncreaseBoosterUsageCount(const std::string& boosterId) = 0;
  virtual void Abort(const std::exception& exception) = 0;
};

}  // namespace game
