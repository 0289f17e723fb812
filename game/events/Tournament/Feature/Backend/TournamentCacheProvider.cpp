/*
 * Stores what the device must remember of a tournament in two places: the session record inside
 * the profile's TournamentData, and the leaderboard as JSON text in Prefs. The session is edited
 * in place through ChangeSession and read back through Session(). CacheState is the step that
 * copies the live session model into both stores, so the model has to be up to date before it is
 * called. ClearCache empties both again.
 */
#include "game/events/Tournament/Feature/Backend/TournamentCacheProvider.h"

#include "engine/data/Json.h"
#include "engine/data/Prefs.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {
namespace {

constexpr char kLeaderboardKey[] = "Leaderboard";

}  // namespace

// Edits the session within the profile's TournamentData, so the count of played tournaments beside
// it stays as it was. The template is defined in this source file, so only code here can call it.
void TournamentCacheProvider::ChangeSession(const std::invocable<TournamentSessionData&> auto& change) {
  _userProfile.Change<TournamentData>([&](TournamentData& data) { change(data.tournamentSessionData); });
}

void TournamentCacheProvider::CacheDebt(const ScoreDebt& debt) {
  ChangeSession([&](auto& session) { session.addScoreDebts.push_back(debt); });
}

// Takes out one kept entry for each debt sent. If two equal debts are kept and one of them was
// sent, the other stays; a debt that is no longer kept is passed over.
void TournamentCacheProvider::RemoveDebts(const std::vector<ScoreDebt>& sent) {
  ChangeSession([&](auto& session) {
    for (const ScoreDebt& debt : sent) {
      const auto found = std::ranges::find(session.addScoreDebts, debt);
      if (found != session.addScoreDebts.end()) session.addScoreDebts.erase(found);
    }
  });
}

void TournamentCacheProvider::IncrementPlayedTournaments() {
  _userProfile.Change<TournamentData>([](auto& data) { ++data.playedTournaments; });
}

// Reads everything but the status and the streak configuration from the session model. Debts,
// counters and pending rewards in the session are left alone.
void TournamentCacheProvider::CacheState(wire::tournament::v1::UserTournamentStatus status) {
  const LeaderboardPlayer* const player = _sessionModel.CurrentPlayer();
  if (!player) return;  // the tournament is over, and forgotten
  engine::Prefs::Set(kLeaderboardKey, engine::Json::Write(TournamentCache{_sessionModel.Leaderboard()}));
  ChangeSession([&](auto& session) {
    session.tournamentKey = _sessionModel.TournamentKey();
    session.tournamentName = _sessionModel.TournamentName();
    session.cachedScore = player->score.trophiesCount;
    session.cachedPosition = player->score.place;
    session.currentParticipationId = _sessionModel.ParticipationId();
    const std::optional<DateTime> end = _sessionModel.ExpiredTime();
    // A tournament without an end time is stored as 0.
    session.endTime = end ? TimestampHelper::ToUnixTimestamp(*end) : 0;
    session.state = status;
    session.streakConfigurations = _settingsProvider.StreakWinConfiguration();
  });
}

// Replaces the whole session, debts, counters and pending rewards included, so whatever has to
// survive must be written afterwards.
void TournamentCacheProvider::CacheTournamentData(const TournamentSessionData& data) {
  ChangeSession([&](auto& session) { session = data; });
}

// An empty text counts as no cache, and text that can't be read is logged and treated the same, so
// callers need to handle only the missing value.
std::optional<TournamentCache> TournamentCacheProvider::GetCachedLeaderboard() const {
  const std::string text = engine::Prefs::GetText(kLeaderboardKey);
  if (text.empty()) return std::nullopt;
  try {
    return engine::Json::Read<TournamentCache>(text);
  } catch (const std::exception& exception) {
    Log::Error(std::string("Can't parse leaderboard cache: ") + exception.what());
    return std::nullopt;
  }
}

void TournamentCacheProvider::IncreaseTotalCompletedLevels() {
  ChangeSession([](auto& session) { ++session.levelsCompleted; });
}

void TournamentCacheProvider::IncreaseStreak() {
  ChangeSession([](auto& session) { ++session.winStreaks; });
}

void TournamentCacheProvider::ResetStreak() {
  ChangeSession([](auto& session) { session.winStreaks = 0; });
}

void TournamentCacheProvider::SetPendingReward(const std::vector<RewardItem>& rewards) {
  ChangeSession([&](auto& session) { session.pendingRewards = rewards; });
}

void TournamentCacheProvider::IncrementTournamentStartAttempts() {
  ChangeSession([](auto& session) { ++session.startAttempts; });
}

// An empty session takes the place of the old one, which also drops debts not yet sent. The count
// of played tournaments lies outside the session and is kept.
void TournamentCacheProvider::ClearCache() {
  CacheTournamentData({});
  engine::Prefs::Delete(kLeaderboardKey);
  engine::Prefs::Save();
}

// Reads the count after raising it, so the result includes this game: 4 before the call gives 5.
int TournamentCacheProvider::IncreaseTotalGamesDuringTournament() {
  ChangeSession([](auto& session) { ++session.totalGamesDuringTournament; });
  return Session().totalGamesDuringTournament;
}

void TournamentCacheProvider::IncreaseStreakUsedCount() {
  ChangeSession([](auto& session) { ++session.saveStreakTotalUsed; });
}

// The first use of a booster adds an entry with 1 use, and later ones raise that entry, so an id
// has one entry here.
void TournamentCacheProvider::IncreaseBoosterUsedCount(const std::string& boosterId) {
  ChangeSession([&](auto& session) {
    if (BoosterTrackingInfo* const known = Find(session.boosterStats, boosterId, &BoosterTrackingInfo::id))
      ++known->uses;
    else
      session.boosterStats.push_back({boosterId, 1});
  });
}

}  // namespace game
