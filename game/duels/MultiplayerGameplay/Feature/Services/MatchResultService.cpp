#include "game/duels/MultiplayerGameplay/Feature/Services/MatchResultService.h"

#include "game/duels/MultiplayerGameplay/Infrastructure/ParticipantProfile.h"

namespace game {

Sides<MatchResultState> MatchResultService::CalculateMatchResults(
    const Sides<std::shared_ptr<BaseProfileModel>>& profiles) {
  const int player = profiles.player->LevelScore(), opponent = profiles.opponent->LevelScore();
  if (player > opponent) return {MatchResultState::Win, MatchResultState::Lose};
  if (player < opponent) return {MatchResultState::Lose, MatchResultState::Win};
  return {MatchResultState::Draw, MatchResultState::Draw};
}

Sides<int> MatchResultService::CalculateXpGains(const Sides<std::shared_ptr<BaseProfileModel>>& profiles) {
  const Sides<MatchResultState> results = CalculateMatchResults(profiles);
  return {XpGainOf(results.player), XpGainOf(results.opponent)};
}

int MatchResultService::XpGainOf(MatchResultState state) const {
  switch (state) {
    case MatchResultState::Win:
      return _settings.VictoryXpGainVictoryXpGain();
    case MatchResultState::Lose:
      return -_settings.DefeatXpGain();
    case MatchResultState::Draw:
      return _settings.DrawXpAdjustment();
  }
  return 0;
}

}  // namespace game
