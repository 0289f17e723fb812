#pragma once

#include <stdexcept>

#include "engine/core/Time.h"
#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/player/UserProfile/Infrastructure/TournamentData.h"

namespace game {

// Where the player stands with tournaments.
enum class EventState {
  None = 0,         // there is none
  Locked = 1,       // the journey has not reached its level yet
  Waiting = 2,      // the next won level joins it
  Active = 3,       // the player takes part
  WaitingToEnd = 4  // it is over, and its result waits to be shown
};

struct ScoreData {
  int64_t trophiesCount = 0;
  int place = 0;  // 1 for the leader, 0 while the player has none

  bool operator==(const ScoreData&) const = default;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("TrophiesCount", trophiesCount)("Place", place);
  }
};

struct LeaderboardPlayer {
  std::string name;
  ScoreData score;
  std::string avatarId;
  bool isMe = false;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Name", name)("Score", score)("AvatarId", avatarId)("IsMe", isMe);
  }
};

// A leaderboard in which the player is missing.
class InvalidOriginLeaderboard : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// The leaderboard as it stood at some moment.
struct LeaderboardSnapshot {
  // Throws InvalidOriginLeaderboard.
  static std::shared_ptr<const LeaderboardSnapshot> Create(const std::vector<LeaderboardPlayer>& leaderboard);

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

  bool operator==(const StreakData&) const = default;
};

// Why the board opens.
enum class Reason { None = 0, WinPopup = 1 };
enum class TournamentCloseReason { Auto = 0, TapToContinue = 1, CloseButton = 2 };

// What the board shows, and what the last level changed there.
struct TournamentReviewWidgetData {
  std::string tournamentName;  // the backend's name
  std::vector<StreakData> streaks;
  std::optional<int> newStreakIndex;        // the range that the streak has entered
  std::optional<int> oldPlayerPlace;        // nothing where the player had none
  std::optional<int64_t> oldTrophiesCount;  // nothing where the level brought none
  Reason reason = Reason::None;
  std::shared_ptr<const LeaderboardSnapshot> leaderboardSnapshot;
};

// How a tournament ended for the player.
struct TournamentEndPopupData {
  std::vector<RewardItem> rewards;
  std::string avatarId;
  int place = 0;
  int score = 0;
  std::string tournamentName;  // as players read it
  std::string playerName;
};

inline constexpr RouteParameter<ScoreDataHistory> kTournamentScoreDataHistoryParameter{"TournamentScoreDataHistory"};
inline constexpr RouteParameter<TournamentStreakData> kTournamentStreakDataParameter{"TournamentStreakData"};
inline constexpr RouteParameter<std::shared_ptr<const LeaderboardSnapshot>> kTournamentLeaderboardSnapshotParameter{
    "TournamentLeaderboardSnapshot"};
inline constexpr RouteParameter<TournamentEndPopupData> kTournamentEndPopupDataParameter{"TournamentEndPopupData"};

}  // namespace game
