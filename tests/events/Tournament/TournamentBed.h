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
