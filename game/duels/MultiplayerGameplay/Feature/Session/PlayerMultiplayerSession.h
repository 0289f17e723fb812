#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Session/BaseMultiplayerSession.h"

namespace game {

// The player's side: its moves are taps on the screen.
class PlayerMultiplayerSession final : public BaseMultiplayerSession {
 public:
  explicit PlayerMultiplayerSession(MultiplayerGameplaySettingModel& settings) : BaseMultiplayerSession(settings) {}

  game::SessionType SessionType() const override { return game::SessionType::Player; }
  Task<MoveActionData> WaitForInputAsync(int remainingTurns, CancellationToken token) override;
  Task<bool> ExecuteTurnStepAsync(MoveActionData move, CancellationToken token) override;

 private:
  Task<MoveActionData> WaitForTap(CancellationToken token);
  Task<> MoveByArrow(ArrowDirection direction, CancellationToken token);
  Task<> HandleBoosterUsedAsync(std::string boosterId, CancellationToken token);
};

}  // namespace game
