#include "game/events/Tournament/Infrastructure/TournamentRecords.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

std::shared_ptr<const LeaderboardSnapshot> LeaderboardSnapshot::Create(
    const std::vector<LeaderboardPlayer>& leaderboard) {
  const LeaderboardPlayer* me = Find(leaderboard, true, &LeaderboardPlayer::isMe);
  if (!me) throw InvalidOriginLeaderboard("User does not exist");
  return std::make_shared<LeaderboardSnapshot>(LeaderboardSnapshot{leaderboard, *me});
}

}  // namespace game
