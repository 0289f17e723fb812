#pragma once

#include "engine/core/Event.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/events/Tournament/Infrastructure/TournamentRecords.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace game {

// What each place wins.
using TournamentRewards = std::map<int, std::vector<wire::tournament::v1::RewardItem>>;

// One tournament, from the arrival of its data to its end.
struct TournamentSession {
  std::string tournamentKey;
  std::string tournamentName;  // the backend's name
  std::string participationId;
  bool isTournamentStarted = false;  // the player has joined
  std::optional<LeaderboardPlayer> currentPlayer;
  std::vector<LeaderboardPlayer> leaderboard;
  std::optional<DateTime> expiredTime;
  std::optional<TimeSpan> duration;  // the time left
  TournamentRewards rewards;
};

// The one live tournament. Screens read it and listen to its events; only the tournament's services change it.
class ITournamentSessionModel {
 public:
  virtual ~ITournamentSessionModel() = default;
  // Only when the state really changes; all else is up to date by then.
  Event<EventState> StateUpdated;
  // After every change of the player's score, name or avatar.
  Event<const LeaderboardPlayer&> PlayerInfoUpdated;
  // Once a second while the tournament runs.
  Event<> DurationUpdated;
  Event<> TournamentCycleFinished;

  virtual EventState State() const = 0;
  // The backend's status with the newest data.
  virtual wire::tournament::v1::UserTournamentStatus CachedServerState() const = 0;
  virtual void SetCachedServerState(wire::tournament::v1::UserTournamentStatus status) = 0;
  // There has been a tournament since the game started.
  virtual bool Initialized() const = 0;

  virtual bool IsTournamentStarted() const = 0;
  // The player's own row; null without a tournament.
  virtual const LeaderboardPlayer* CurrentPlayer() const = 0;
  // Best first; empty without a tournament.
  virtual const std::vector<LeaderboardPlayer>& Leaderboard() const = 0;
  virtual const TournamentRewards& Rewards() const = 0;
  virtual std::optional<DateTime> ExpiredTime() const = 0;
  virtual std::optional<TimeSpan> Duration() const = 0;
  virtual const std::string& TournamentKey() const = 0;
  virtual const std::string& TournamentName() const = 0;
  virtual const std::string& ParticipationId() const = 0;
  // The player has seen the result; whatever the backend still says of this participation was said before.
  virtual bool IsOver(const std::string& participationId) const = 0;
  virtual void SetOver(const std::string& participationId) = 0;

  virtual void Initialize(EventState state, TournamentSession session) = 0;
  // With `interpolateLeaderboard` the place is reckoned anew from the leaderboard, and the others make way.
  virtual void UpdatePlayerScore(int64_t score, int place, bool interpolateLeaderboard) = 0;
  virtual void UpdateLeaderboard(std::vector<LeaderboardPlayer> leaderboard) = 0;
  virtual void UpdatePlayerData(const std::string& name, const std::string& avatarId) = 0;
  // For testers: the time is up.
  virtual void CheatFinishDuration() = 0;
  virtual void SetTournamentStarted(DateTime endTime, TimeSpan duration, const std::string& participationId) = 0;
  virtual void SetState(EventState state) = 0;
  virtual void SetDuration(TimeSpan duration) = 0;
  virtual void InvokeTournamentCycleFinished() = 0;
  virtual void Clear() = 0;
};

}  // namespace game
