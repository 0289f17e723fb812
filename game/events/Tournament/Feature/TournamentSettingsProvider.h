#pragma once

#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"

namespace game {

class TournamentSettingsProvider final : public ITournamentSettingsProvider {
 public:
  explicit TournamentSettingsProvider(IL12& l12) : _l12(l12) {}

  bool IsTournamentAvailable() const override { return _isTournamentAvailable; }
  int AvailableLevel() const override { return _availableLevel; }
  const std::vector<StreakConfiguration>& StreakWinConfiguration() const override { return _streakWinConfiguration; }
  const std::vector<std::string>& WinRewardPopupLevelTypeExclusions() const override { return _exclusions; }

  void Initialize(std::vector<StreakConfiguration> streakWinTrophies,
                  std::vector<std::string> winRewardPopupLevelTypeExclusions, int tournamentAvailableLevel) override;
  std::vector<StreakData> ResolveStreaks(int streakAmount) const override;
  std::string GetTournamentName(const std::string& serverName) const override;

 private:
  IL12& _l12;
  bool _isTournamentAvailable = false;
  int _availableLevel = 0;
  std::vector<StreakConfiguration> _streakWinConfiguration;
  std::vector<std::string> _exclusions;
};

// [from, to] holds the streaks between them, and [from] all from there on. No streak counts as one of 1.
bool IsStreakInRange(int streak, const std::vector<int>& range);

}  // namespace game
