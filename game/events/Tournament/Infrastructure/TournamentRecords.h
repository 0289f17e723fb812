#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/player/UserProfile/Infrastructure/TournamentData.h"

namespace game {

struct ScoreData {
  int64_t trophiesCount = 0;
  int place = 0;  // 1 for the leader, 0 while the player has none
};

struct LeaderboardPlayer {
  std::string name;
  ScoreData score;
  std::string avatarId;
  bool isMe = false;
};

// The leaderboard as it stood at some moment.
struct LeaderboardSnapshot {
  std::vector<LeaderboardPlayer> leaderboard;
  LeaderboardPlayer me;
};

// The player's score before and after the last level; nothing where there was none.
struct ScoreDataHistory {
  std::optional<ScoreData> Old, New;
};

// What a win within a range of wins in a row is worth.
struct StreakData {
  std::vector<int> streakChargeRange;
  int multiplier = 0;
  std::string text;       // "x3"
  bool isActive = false;  // the streak is in this range
};

inline constexpr RouteParameter<ScoreDataHistory> kTournamentScoreDataHistoryParameter{"TournamentScoreDataHistory"};
inline constexpr RouteParameter<TournamentStreakData> kTournamentStreakDataParameter{"TournamentStreakData"};
inline constexpr RouteParameter<std::shared_ptr<const LeaderboardSnapshot>> kTournamentLeaderboardSnapshotParameter{
    "TournamentLeaderboardSnapshot"};

}  // namespace game
