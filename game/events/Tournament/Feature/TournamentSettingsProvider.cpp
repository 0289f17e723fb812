#include "game/events/Tournament/Feature/TournamentSettingsProvider.h"

namespace game {

bool IsStreakInRange(int streak, const std::vector<int>& range) {
  if (range.empty()) return false;
  streak = std::max(1, streak);
  const bool isClosed = range.size() == 2 && range[1] >= 1;
  return streak >= range[0] && (!isClosed || streak <= range[1]);
}

void TournamentSettingsProvider::Initialize(std::vector<StreakConfiguration> streakWinTrophies,
                                            std::vector<std::string> winRewardPopupLevelTypeExclusions,
                                            int tournamentAvailableLevel) {
  _streakWinConfiguration = std::move(streakWinTrophies);
  _exclusions = std::move(winRewardPopupLevelTypeExclusions);
  _availableLevel = tournamentAvailableLevel;
  _isTournamentAvailable = true;
  Initialized.Raise();
}

std::vector<StreakData> TournamentSettingsProvider::ResolveStreaks(int streakAmount) const {
  std::vector<StreakData> streaks;
  for (const StreakConfiguration& tier : _streakWinConfiguration)
    streaks.push_back({tier.streakRange, tier.trophies, "x" + std::to_string(tier.trophies), false});
  // Where ranges overlap, the last one counts.
  const auto isHere = [&](const StreakData& tier) { return IsStreakInRange(streakAmount, tier.streakChargeRange); };
  const auto active = std::find_if(streaks.rbegin(), streaks.rend(), isHere);
  if (active != streaks.rend()) active->isActive = true;
  return streaks;
}

std::string TournamentSettingsProvider::GetTournamentName(const std::string& serverName) const {
  const std::string text = _l12[serverName].value_or("");
  return text.empty() ? serverName : text;
}

}  // namespace game
