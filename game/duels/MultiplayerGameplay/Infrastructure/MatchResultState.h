#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/SessionType.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"

namespace game {

class BaseProfileModel;

enum class MatchResultState { Win, Lose, Draw };

// Why a duel is over; the first three are results.
enum class MultiplayerLevelOverReason { Win, Lose, Draw, Exit, ForceExit };
MultiplayerLevelOverReason ToLevelOverReason(MatchResultState state);

// For the lobby, where a draw counts as a success.
GameResultData ToGameResultData(MatchResultState state, LevelType levelType, ModeType modeType);

// Says from the scores how a duel ended.
class IMatchResultService {
 public:
  virtual ~IMatchResultService() = default;
  virtual Sides<MatchResultState> CalculateMatchResults(const Sides<std::shared_ptr<BaseProfileModel>>& profiles) = 0;
  // What that changes about the experience of each side.
  virtual Sides<int> CalculateXpGains(const Sides<std::shared_ptr<BaseProfileModel>>& profiles) = 0;
};

}  // namespace game
