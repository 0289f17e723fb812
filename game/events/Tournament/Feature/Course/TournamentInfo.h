#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"

namespace game {

using LeaderboardWindows = google::protobuf::RepeatedPtrField<wire::tournament::v1::LeaderboardWindow>;

// By how much the game's clock may differ from the backend's.
inline constexpr std::chrono::seconds kClockTolerance{5};

// A tournament in the one form that the game uses, wherever it came from.
struct TournamentInfo {
  // `me` and the windows are empty as long as the player takes no part.
  static TournamentInfo FromServer(const wire::tournament::v1::UserTournament& tournament,
                                   const wire::tournament::v1::LeaderboardParticipant& me,
                                   const LeaderboardWindows& windows);
  static TournamentInfo FromCache(const TournamentSessionData& data, const std::optional<TournamentCache>& leaderboard,
                                  const ICharacterController& character);

  wire::tournament::v1::UserTournamentStatus status{};
  TournamentSession session;
};

// All rows of all windows, each place once, in their order.
std::vector<LeaderboardPlayer> ConvertLeaderboard(const LeaderboardWindows& windows, int mePosition);

DateTime ToDateTime(const google::protobuf::Timestamp& time);

// Trophies that the backend doesn't know yet.
int64_t SumOfDebts(const ITournamentCacheProvider& cacheProvider);

// What the backend says of the leaderboard, and on top of it the trophies that it doesn't know yet.
void UpdateStandings(ITournamentSessionModel& sessionModel, const ITournamentCacheProvider& cacheProvider,
                     const wire::tournament::v1::LeaderboardParticipant& me, const LeaderboardWindows& windows);

}  // namespace game
