#include "game/events/Tournament/Feature/TournamentSessionModel.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

void TournamentSessionModel::Initialize(EventState state, TournamentSession session) {
  _session = std::move(session);
  _initialized = true;
  SetState(state);
}

void TournamentSessionModel::UpdatePlayerScore(int64_t score, int place, bool interpolateLeaderboard) {
  if (!_session.currentPlayer) return;  // the tournament ended meanwhile
  _session.currentPlayer->score = {score, place};
  if (interpolateLeaderboard) RankAnew();
  PlayerInfoUpdated.Raise(*_session.currentPlayer);
}

void TournamentSessionModel::RankAnew() {
  LeaderboardPlayer* me = Find(_session.leaderboard, true, &LeaderboardPlayer::isMe);
  if (!me) return;
  *me = *_session.currentPlayer;
  if (_session.leaderboard.size() == 1) return;  // nobody knows the others
  // Of equal scores the player's comes first.
  std::ranges::stable_sort(_session.leaderboard, {}, [](const LeaderboardPlayer& player) {
    return std::tuple(-player.score.trophiesCount, !player.isMe, player.score.place);
  });
  int place = 0;
  for (LeaderboardPlayer& player : _session.leaderboard) player.score.place = ++place;
  _session.currentPlayer = *Find(_session.leaderboard, true, &LeaderboardPlayer::isMe);
}

void TournamentSessionModel::UpdateLeaderboard(std::vector<LeaderboardPlayer> leaderboard) {
  _session.leaderboard = std::move(leaderboard);
}

void TournamentSessionModel::UpdatePlayerData(const std::string& name, const std::string& avatarId) {
  if (!_session.currentPlayer) return;
  _session.currentPlayer->name = name;
  _session.currentPlayer->avatarId = avatarId;
  PlayerInfoUpdated.Raise(*_session.currentPlayer);
}

void TournamentSessionModel::SetTournamentStarted(DateTime endTime, TimeSpan duration,
                                                  const std::string& participationId) {
  _session.participationId = participationId;
  _session.isTournamentStarted = true;
  _session.expiredTime = endTime;
  SetDuration(duration);
}

void TournamentSessionModel::SetState(EventState state) {
  if (state == _state) return;
  _state = state;
  StateUpdated.Raise(state);
}

void TournamentSessionModel::SetDuration(TimeSpan duration) {
  _session.duration = duration;
  DurationUpdated.Raise();
}

void TournamentSessionModel::InvokeTournamentCycleFinished() {
  SetState(EventState::None);
  TournamentCycleFinished.Raise();
}

void TournamentSessionModel::Clear() {
  SetState(EventState::None);
  _session = {};
}

}  // namespace game
