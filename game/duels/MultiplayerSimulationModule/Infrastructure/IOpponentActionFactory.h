#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/MoveActionData.h"
#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"
#include "game/levels/LevelsModule/Infrastructure/PhraseModel.h"

namespace game {

// Knows the moves of the simulated opponent. It sees the phrase as the player does: what it opens has a number that is
// solved elsewhere, stands at the selection or beside it, or is a hint.
class IOpponentActionFactory {
 public:
  virtual ~IOpponentActionFactory() = default;
  // The kinds of moves that are possible now.
  virtual std::vector<GameOddsType> GetAvailableActions(int remainingTurns, const PhraseModel& phrase) const = 0;
  // A move of a possible kind; any other one is refused.
  virtual MoveActionData GetActionData(GameOddsType gameOdds, const PhraseModel& phrase,
                                       const AlphabetLetters& alphabetLetters) const = 0;
};

}  // namespace game
