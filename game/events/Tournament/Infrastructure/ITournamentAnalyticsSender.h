#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Tells analytics of the tournament in which a level was played.
class ITournamentAnalyticsSender {
 public:
  virtual ~ITournamentAnalyticsSender() = default;
  virtual void AddTournamentLevelOverProperties(AnalyticsParameters& parameters, int playedTournaments) = 0;
};

}  // namespace game
