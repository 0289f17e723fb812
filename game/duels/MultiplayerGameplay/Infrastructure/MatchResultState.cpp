#include "game/duels/MultiplayerGameplay/Infrastructure/MatchResultState.h"

namespace game {

MultiplayerLevelOverReason ToLevelOverReason(MatchResultState state) {
  switch (state) {
    case MatchResultState::Win:
      return MultiplayerLevelOverReason::Win;
    case MatchResultState::Lose:
      return MultiplayerLevelOverReason::Lose;
    case MatchResultState::Draw:
      return MultiplayerLevelOverReason::Draw;
  }
  throw std::out_of_range("Unknown MatchResultState");
}

GameResultData ToGameResultData(MatchResultState state, LevelType levelType, ModeType modeType) {
  const bool isLost = ToLevelOverReason(state) == MultiplayerLevelOverReason::Lose;
  return isLost ? GameResultData::Fail(levelType, modeType) : GameResultData::Success(levelType, modeType);
}

}  // namespace game
