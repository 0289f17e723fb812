#include "game/events/Tournament/Feature/Score/TournamentStreaks.h"

#include "game/events/Tournament/Feature/TournamentSettingsProvider.h"

namespace game {

TournamentStreaks TournamentReviewDataFactory::GetStreaks(int oldStreak, int newStreak) const {
  TournamentStreaks result{_settingsProvider.ResolveStreaks(oldStreak), {}, {}};
  for (int i = 0; i < std::ssize(result.streaks); ++i)
    if (IsStreakInRange(newStreak, result.streaks[i].streakChargeRange)) result.currentStreakIndex = i;
  if (result.currentStreakIndex && !result.streaks[*result.currentStreakIndex].isActive)
    result.newStreakIndex = result.currentStreakIndex;
  return result;
}

StreakData TournamentReviewDataFactory::GetStreakData(int newStreak, int oldStreak) const {
  const TournamentStreaks result = GetStreaks(oldStreak, newStreak);
  if (result.streaks.empty()) return {};
  return result.streaks[result.currentStreakIndex.value_or(0)];
}

TournamentReviewWidgetData TournamentReviewDataFactory::ResolveTournamentReviewWidgetData(
    int newStreak, int oldStreak, std::optional<int> fromPosition, std::optional<int64_t> fromScore, Reason openReason,
    std::shared_ptr<const LeaderboardSnapshot> leaderboardSnapshot) const {
  TournamentStreaks tiers = GetStreaks(oldStreak, newStreak);
  return {_sessionModel.TournamentName(),
          std::move(tiers.streaks),
          tiers.newStreakIndex,
          fromPosition,
          fromScore,
          openReason,
          std::move(leaderboardSnapshot)};
}

void TournamentStreakProvider::Initialize() {
  if (!_stateUpdated) _stateUpdated = _sessionModel.StateUpdated.Subscribe([this](EventState) { UpdateStreakData(); });
  UpdateStreakData();
}

void TournamentStreakProvider::IncreaseStreak() {
  _cacheProvider.IncreaseStreak();
  UpdateStreakData();
}

void TournamentStreakProvider::ResetStreak() {
  _cacheProvider.ResetStreak();
  UpdateStreakData();
}

void TournamentStreakProvider::UpdateStreakData() {
  const int streak = CurrentStreak();
  _currentStreakData = _reviewDataFactory.GetStreakData(streak, streak);
  const std::vector<StreakData> tiers = _settingsProvider.ResolveStreaks(streak);
  const auto found = std::ranges::find(tiers, _currentStreakData);
  _currentStreakDataIndex = found == tiers.end() ? -1 : static_cast<int>(found - tiers.begin());
}

}  // namespace game
