#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/MatchResultState.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerGameplaySettingModel.h"

namespace game {

class MatchResultService final : public IMatchResultService {
 public:
  explicit MatchResultService(MultiplayerGameplaySettingModel& settings) : _settings(settings) {}

  Sides<MatchResultState> CalculateMatchResults(const Sides<std::shared_ptr<BaseProfileModel>>& profiles) override;
  Sides<int> CalculateXpGains(const Sides<std::shared_ptr<BaseProfileModel>>& profiles) override;

 private:
  int XpGainOf(MatchResultState state) const;

  MultiplayerGameplaySettingModel& _settings;
};

}  // namespace game
