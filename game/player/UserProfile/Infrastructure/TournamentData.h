#pragma once

#include <google/protobuf/timestamp.pb.h>

#include <cstdint>
#include <string>
#include <vector>

#include "game/levels/BoostSystemModule/Infrastructure/BoosterTrackingInfo.h"

namespace game {

// A tournament score that the backend has not taken yet.
struct ScoreDebt {
  ScoreDebt() = default;
  ScoreDebt(int64_t addScore, int64_t unixDate) : addScore(addScore), unixDate(unixDate) {}
  ScoreDebt(int64_t addScore, const google::protobuf::Timestamp& time) : ScoreDebt(addScore, time.seconds()) {}
  bool operator==(const ScoreDebt&) const = default;

  google::protobuf::Timestamp GetTime() const {
    google::protobuf::Timestamp time;
    time.set_seconds(unixDate);
    return time;
  }

  int64_t addScore = 0;
  int64_t unixDate = 0;  // in seconds

  template <class Fields>
  void Describe(Fields& fields) {
    fields("addScore", addScore)("unixDate", unixDate);
  }
};

// A tournament reward to be collected. How it is shown makes no difference to what it is.
struct RewardItem {
  bool operator==(const RewardItem& other) const { return id == other.id && amount == other.amount; }

  std::string id;
  int amount = 0;
  int order = 0;
  std::string description;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("id", id)("amount", amount)("order", order)("description", description);
  }
};

// How many trophies a win brings within a range of wins in a row.
struct StreakConfiguration {
  std::vector<int> streakRange;
  int trophies = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("streakRange", streakRange)("trophies", trophies);
  }
};

struct TournamentSessionData {
  std::string tournamentKey;
  std::string tournamentName;
  std::vector<ScoreDebt> addScoreDebts;
  int64_t cachedScore = 0;
  int cachedPosition = 0;
  std::string currentParticipationId;
  int64_t endTime = 0;
  int state = 0;
  int saveStreakTotalUsed = 0;
  int levelsCompleted = 0;
  std::vector<BoosterTrackingInfo> boosterStats;
  std::vector<RewardItem> pendingRewards;
  int winStreaks = 0;
  int startAttempts = 0;
  int totalGamesDuringTournament = 0;
  std::vector<StreakConfiguration> streakConfigurations;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("tournamentKey", tournamentKey)("tournamentName", tournamentName)("addScoreDebts", addScoreDebts);
    fields("cachedScore", cachedScore)("cachedPosition", cachedPosition);
    fields("currentParticipationId", currentParticipationId)("endTime", endTime)("state", state);
    fields("saveStreakTotalUsed", saveStreakTotalUsed)("levelsCompleted", levelsCompleted);
    fields("boosterStats", boosterStats)("pendingRewards", pendingRewards)("winStreaks", winStreaks);
    fields("startAttempts", startAttempts)("totalGamesDuringTournament", totalGamesDuringTournament);
    fields("streakConfigurations", streakConfigurations);
  }
};

// The wins in a row before and after a level.
struct TournamentStreakData {
  int OldStreak = 0;
  int NewStreak = 0;
};

// What is known of the tournament without the backend.
struct TournamentData {
  bool hasCachedUserData = false;
  int playedTournaments = 0;
  TournamentSessionData tournamentSessionData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("hasCachedUserData", hasCachedUserData)("playedTournaments", playedTournaments);
    fields("tournamentSessionData", tournamentSessionData);
  }
};

}  // namespace game
