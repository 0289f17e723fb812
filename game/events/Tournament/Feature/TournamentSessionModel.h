#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"

namespace game {

class TournamentSessionModel final : public ITournamentSessionModel {
 public:
  EventState State() const override { return _state; }
  wire::tournament::v1::UserTournamentStatus CachedServerState() const override { return _cachedServerState; }
  void SetCachedServerState(wire::tournament::v1::UserTournamentStatus status) override { _cachedServerState = status; }
  bool Initialized() const override { return _initialized; }

  bool IsTournamentStarted() const override { return _session.isTournamentStarted; }
  const LeaderboardPlayer* CurrentPlayer() const override {
    return _session.currentPlayer ? &*_session.currentPlayer : nullptr;
  }
  const std::vector<LeaderboardPlayer>& Leaderboard() const override { return _session.leaderboard; }
  const TournamentRewards& Rewards() const override { return _session.rewards; }
  std::optional<DateTime> ExpiredTime() const override { return _session.expiredTime; }
  std::optional<TimeSpan> Duration() const override { return _session.duration; }
  const std::string& TournamentKey() const override { return _session.tournamentKey; }
  const std::string& TournamentName() const override { return _session.tournamentName; }
  const std::string& ParticipationId() const override { return _session.participationId; }
  bool IsOver(const std::string& participationId) const override {
    return !participationId.empty() && participationId == _overParticipationId;
  }
  void SetOver(const std::string& participationId) override { _overParticipationId = participationId; }

  void Initialize(EventState state, TournamentSession session) override;
  void UpdatePlayerScore(int64_t score, int place, bool interpolateLeaderboard) override;
  void UpdateLeaderboard(std::vector<LeaderboardPlayer> leaderboard) override;
  void UpdatePlayerData(const std::string& name, const std::string& avatarId) override;
  void CheatFinishDuration() override { SetDuration(TimeSpan(0)); }
  void SetTournamentStarted(DateTime endTime, TimeSpan duration, const std::string& participationId) override;
  void SetState(EventState state) override;
  void SetDuration(TimeSpan duration) override;
  void InvokeTournamentCycleFinished() override;
  void Clear() override;

 private:
  // Puts the player where the new score belongs.
  void RankAnew();

  EventState _state = EventState::None;
  wire::tournament::v1::UserTournamentStatus _cachedServerState{};
  bool _initialized = false;
  TournamentSession _session;
  std::string _overParticipationId;  // the last one that is
};

}  // namespace game
