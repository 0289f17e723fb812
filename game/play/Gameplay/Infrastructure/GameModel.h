#pragma once

#include "game/play/Gameplay/Infrastructure/IGameSession.h"

namespace game {

class IGameSessionPresenter;
class GameSessionModel;

// A level as the list of its sessions, in play order; all of them play the same level.
struct GameModel {
  std::vector<std::shared_ptr<GameSessionModel>> gameSessions;

  const LevelModel& Level() const;
  const std::string& LevelId() const { return Level().levelId; }
  game::LevelType LevelType() const { return Level().levelType; }
  // The level was not continued yet.
  bool FirstStart() const { return Level().stats.continueAttempt == 0; }
};

inline constexpr RouteParameter<std::shared_ptr<GameModel>> kGameParameter{"GameSession"};

}  // namespace game
