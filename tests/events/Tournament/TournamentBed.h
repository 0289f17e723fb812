#pragma once

#include "engine/core/Container.h"
#include "game/events/Tournament/Infrastructure/ITournamentOfferService.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// One trophy for a win, two from the third in a row on, three from the sixth.
inline std::vector<StreakConfiguration> ThreeTiers() { return {{{1, 2}, 1}, {{3, 5}, 2}, {{6}, 3}}; }

inline std::vector<LeaderboardPlayer> ThreePlayers() {
  return {{"Ada", {10, 1}, "baker", false}, {"Me", {7, 2}, "walker", true}, {"Ben", {7, 3}, "sailor", false}};
}

// A whole room, in which the others are called after their places.
inline TournamentSession FiftyPlayers(int myPlace) {
  static constexpr const char* kAvatars[] = {"walker", "baker", "sailor", "painter", "gardener", "robot"};
  TournamentSession session;
  session.tournamentName = "Market Cup";
  session.participationId = "participation";
  session.isTournamentStarted = true;
  session.duration = std::chrono::hours(28);
  for (int place = 1; place <= 50; ++place)
    session.leaderboard.push_back(
        {"No " + std::to_string(place), {200 - 3 * place, place}, kAvatars[place % 6], false});
  LeaderboardPlayer& me = session.leaderboard[static_cast<size_t>(myPlace) - 1];
  me.name = "Mara";
  me.isMe = true;
  session.currentPlayer = me;
  for (int place = 1; place <= 10; ++place) {
    const auto add = [&](const std::string& name, int amount) {
      auto& reward = session.rewards[place].emplace_back();
      reward.set_name(name);
      reward.set_amount(amount);
    };
    add("booster/openLetter", place < 4 ? 10 - 2 * place : 1);
    if (place < 4) add("laurel" + std::to_string(place), 1);
  }
  return session;
}

// What a won level hands to the board that shows the climb from one place to another.
inline RouteParameters Climb(int from, int to) {
  const TournamentSession session = FiftyPlayers(to);
  const ScoreData now = session.currentPlayer->score;
  return {{kTournamentScoreDataHistoryParameter, ScoreDataHistory{ScoreData{now.trophiesCount - 2, from}, now}},
          {kTournamentStreakDataParameter, TournamentStreakData{2, 3}},
          {kTournamentLeaderboardSnapshotParameter, LeaderboardSnapshot::Create(session.leaderboard)}};
}

// Puts the player, who has won so many levels in a row, into a tournament that the backend doesn't know.
inline void PlayTournament(engine::Container& project, int streak) {
  project.Resolve<IUserProfile>().Change<TournamentData>(
      [streak](auto& data) { data.tournamentSessionData.winStreaks = streak; });
  project.Resolve<ITournamentSettingsProvider>().Initialize(ThreeTiers(), {}, 11);
  project.Resolve<ITournamentStreakProvider>().Initialize();
  project.Resolve<ITournamentOfferService>().State().SetValue(OfferState::Active);
  TournamentSession session;
  session.tournamentName = "Market Cup";
  session.participationId = "participation";
  session.isTournamentStarted = true;
  session.leaderboard = ThreePlayers();
  session.currentPlayer = session.leaderboard[1];
  session.duration = std::chrono::hours(30);
  project.Resolve<ITournamentSessionModel>().Initialize(EventState::Active, session);
}

}  // namespace game
