#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

class TournamentAnalyticsSender final : public ITournamentAnalyticsSender {
 public:
  TournamentAnalyticsSender(IAnalytics& analytics, IActiveLevelAnalytics& activeLevelAnalytics)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics) {}

  void SendTournamentStarted(int tournamentPlayed) override;
  void SendTournamentRoomPopupOpened(const std::string& reason, int place) override;
  void SendTournamentEnd(const TournamentProgressData& progress, int place, int64_t trophiesEarned,
                         int tournamentId) override;
  void AddTournamentsParticipatedProperty() override;
  void AddTournamentsWonProperty(bool won) override;
  void SetRewardUserProperty(const std::string& rewardId, int currentAmount) override;
  void AddTournamentLevelOverProperties(AnalyticsParameters& parameters, int playedTournaments) override;

 private:
  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
};

}  // namespace game
