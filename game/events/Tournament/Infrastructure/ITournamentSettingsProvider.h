#pragma once

#include "engine/core/Event.h"
#include "game/events/Tournament/Infrastructure/TournamentRecords.h"

namespace game {

// The rules of the tournament, as the backend gave them.
class ITournamentSettingsProvider {
 public:
  virtual ~ITournamentSettingsProvider() = default;
  Event<> Initialized;

  virtual bool IsTournamentAvailable() const = 0;
  // The journey level that opens it.
  virtual int AvailableLevel() const = 0;
  virtual const std::vector<StreakConfiguration>& StreakWinConfiguration() const = 0;
  // After a win of these types of level the leaderboard stays closed.
  virtual const std::vector<std::string>& WinRewardPopupLevelTypeExclusions() const = 0;

  virtual void Initialize(std::vector<StreakConfiguration> streakWinTrophies,
                          std::vector<std::string> winRewardPopupLevelTypeExclusions, int tournamentAvailableLevel) = 0;
  // What wins in a row are worth, range by range; the one that holds the streak is active.
  virtual std::vector<StreakData> ResolveStreaks(int streakAmount) const = 0;
  // The name as players read it.
  virtual std::string GetTournamentName(const std::string& serverName) const = 0;
};

}  // namespace game
