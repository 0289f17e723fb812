#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

enum class ModeType { PredictionLevel = 0, SinglePlayer = 1, Multiplayer = 2 };

// How a game ended, for the lobby that is entered after it.
class GameResultData {
 public:
  static GameResultData Success(LevelType levelType, ModeType modeType = ModeType::SinglePlayer) {
    return {true, true, false, levelType, modeType};
  }
  static GameResultData Fail(LevelType levelType, ModeType modeType = ModeType::SinglePlayer) {
    return {true, false, false, levelType, modeType};
  }
  // The player gave the level up.
  static GameResultData Reject(LevelType levelType, ModeType modeType = ModeType::SinglePlayer) {
    return {true, false, true, levelType, modeType};
  }
  // The lobby was not entered from a game.
  GameResultData() = default;

  bool IsAfterGame() const { return _isAfterGame; }
  bool IsWinner() const { return _isWinner; }
  bool IsLevelRejected() const { return _isLevelRejected; }
  game::ModeType ModeType() const { return _modeType; }
  game::LevelType LevelType() const { return _levelType; }

  bool IsFailure() const { return _isAfterGame && !_isWinner && !_isLevelRejected; }
  bool IsLevelChanged() const { return (_isWinner || _isLevelRejected) && _modeType == game::ModeType::SinglePlayer; }

 private:
  GameResultData(bool isAfterGame, bool isWinner, bool isLevelRejected, game::LevelType levelType,
                 game::ModeType modeType)
      : _isAfterGame(isAfterGame),
        _isWinner(isWinner),
        _isLevelRejected(isLevelRejected),
        _modeType(modeType),
        _levelType(levelType) {}

  bool _isAfterGame = false;
  bool _isWinner = false;
  bool _isLevelRejected = false;
  game::ModeType _modeType{};
  game::LevelType _levelType{};
};

inline constexpr RouteParameter<GameResultData> kGameResultParameter{"GameResultData"};

}  // namespace game
