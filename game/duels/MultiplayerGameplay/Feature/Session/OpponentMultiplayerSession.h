#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Session/BaseMultiplayerSession.h"
#include "game/duels/MultiplayerSimulationModule/Infrastructure/IMultiplayerOpponentBackendService.h"
#include "game/duels/MultiplayerSimulationModule/Infrastructure/IOpponentActionFactory.h"

namespace game {

// The opponent's side: a simulation that presses what a player would, so that everything it does can be seen.
class OpponentMultiplayerSession final : public BaseMultiplayerSession {
 public:
  OpponentMultiplayerSession(IMultiplayerOpponentBackendService& backend, IOpponentActionFactory& actionFactory,
                             MultiplayerGameplaySettingModel& settings)
      : BaseMultiplayerSession(settings), _backend(backend), _actionFactory(actionFactory) {}

  game::SessionType SessionType() const override { return game::SessionType::Opponent; }
  Task<MoveActionData> WaitForInputAsync(int remainingTurns, CancellationToken token) override;
  Task<bool> ExecuteTurnStepAsync(MoveActionData move, CancellationToken token) override;

 protected:
  Task<> ProcessInput(char16_t input, CancellationToken token) override;

 private:
  Task<> MoveCarriageIfNeeded(int letterIndex, CancellationToken token);
  Task<> HandleBoosterUsedAsync(std::string boosterId, int letterIndex, CancellationToken token);

  IMultiplayerOpponentBackendService& _backend;
  IOpponentActionFactory& _actionFactory;
};

}  // namespace game
