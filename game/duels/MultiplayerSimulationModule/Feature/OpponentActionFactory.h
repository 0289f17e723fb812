#pragma once

#include "game/duels/MultiplayerSimulationModule/Infrastructure/IOpponentActionFactory.h"

namespace game {

class OpponentActionFactory final : public IOpponentActionFactory {
 public:
  std::vector<GameOddsType> GetAvailableActions(int remainingTurns, const PhraseModel& phrase) const override;
  MoveActionData GetActionData(GameOddsType gameOdds, const PhraseModel& phrase,
                               const AlphabetLetters& alphabetLetters) const override;
};

}  // namespace game
