/*
 * Turns what the backend or the cache knows of a tournament into the game's own session, and
 * brings the standings of a running session up to date. Both sources fill the same structure and
 * use the same test for whether the tournament has started. Leaderboard rows from the backend pass
 * through one conversion, for a new session as for later updates; the updates also add local
 * trophy debts to the player's score.
 */
#include "game/events/Tournament/Feature/Course/TournamentInfo.h"

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {

using namespace wire::tournament::v1;  // NOLINT: all messages here come from it

namespace {

// A tournament whose reward is pending or that is completed counts as started too.
bool HasStarted(UserTournamentStatus status) {
  return status == USER_TOURNAMENT_STATUS_PARTICIPATING || status == USER_TOURNAMENT_STATUS_REWARD_PENDING ||
         status == USER_TOURNAMENT_STATUS_COMPLETED;
}

}  // namespace

TournamentInfo TournamentInfo::FromServer(const UserTournament& tournament, const LeaderboardParticipant& me,
                                          const LeaderboardWindows& windows) {
  TournamentInfo info{tournament.status(), {}};
  TournamentSession& session = info.session;
  session.tournamentKey = tournament.tournament().key();
  session.tournamentName = tournament.tournament().name();
  session.participationId = tournament.participation_uid();
  session.isTournamentStarted = HasStarted(info.status);
  session.currentPlayer = LeaderboardPlayer{me.name(), {me.score(), me.position()}, me.avatar(), true};
  session.leaderboard = ConvertLeaderboard(windows, me.position());
  if (tournament.has_end_time()) session.expiredTime = ToDateTime(tournament.end_time());
  // Keyed by place, so a second entry for the same place replaces the first.
  for (const TournamentPositionReward& reward : tournament.tournament().rewards())
    session.rewards[reward.position()] = {reward.rewards().begin(), reward.rewards().end()};
  return info;
}

TournamentInfo TournamentInfo::FromCache(const TournamentSessionData& data,
                                         const std::optional<TournamentCache>& leaderboard,
                                         const ICharacterController& character) {
  TournamentInfo info{static_cast<UserTournamentStatus>(data.state), {}};
  TournamentSession& session = info.session;
  session.tournamentKey = data.tournamentKey;
  session.tournamentName = data.tournamentName;
  session.participationId = data.currentParticipationId;
  session.isTournamentStarted = HasStarted(info.status);
  session.currentPlayer =
      LeaderboardPlayer{character.Nickname(), {data.cachedScore, data.cachedPosition}, character.CharacterID(), true};
  // Without a kept leaderboard the player's own row is the whole list, so currentPlayer has to be
  // set before this.
  session.leaderboard = leaderboard ? leaderboard->leaderboard : std::vector{*session.currentPlayer};
  session.expiredTime = TimestampHelper::ToUnixTimestamp(data.endTime);
  return info;
}

// The map sorts by place and try_emplace keeps the first row for each: windows with places 1, 2, 3
// and 3, 4 give 1, 2, 3, 4, with row 3 from the first window. The player's row is recognised by
// its place, not by its name.
std::vector<LeaderboardPlayer> ConvertLeaderboard(const LeaderboardWindows& windows, int mePosition) {
  std::map<int, LeaderboardPlayer> rows;
  for (const LeaderboardWindow& window : windows)
    for (const LeaderboardParticipant& one : window.participants())
      rows.try_emplace(
          one.position(),
          LeaderboardPlayer{one.name(), {one.score(), one.position()}, one.avatar(), one.position() == mePosition});
  std::vector<LeaderboardPlayer> leaderboard;
  for (auto& [position, player] : rows) leaderboard.push_back(std::move(player));
  return leaderboard;
}

DateTime ToDateTime(const google::protobuf::Timestamp& time) {
  // Parts of a microsecond are cut off: 1999 nanoseconds add 1 microsecond.
  return TimestampHelper::ToUnixTimestamp(time.seconds()) + std::chrono::microseconds(time.nanos() / 1000);
}

int64_t SumOfDebts(const ITournamentCacheProvider& cacheProvider) {
  int64_t sum = 0;
  for (const ScoreDebt& debt : cacheProvider.GetCachedDebt()) sum += debt.addScore;
  return sum;
}

// With a backend score of 120 and debts of 10 and 5 the player gets 135, and the last argument is
// true. The place and the leaderboard rows stay as the backend gave them.
void UpdateStandings(ITournamentSessionModel& sessionModel, const ITournamentCacheProvider& cacheProvider,
                     const LeaderboardParticipant& me, const LeaderboardWindows& windows) {
  const int64_t debts = SumOfDebts(cacheProvider);
  sessionModel.UpdateLeaderboard(ConvertLeaderboard(windows, me.position()));
  sessionModel.UpdatePlayerScore(me.score() + debts, me.position(), debts > 0);
}

}  // namespace game
