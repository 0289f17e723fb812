#pragma once

#include "game/play/Gameplay/Infrastructure/GameModel.h"

namespace game {

class IGameSessionFactory {
 public:
  virtual ~IGameSessionFactory() = default;
  // The sessions of a level: the picture stage first, where it has one.
  virtual std::shared_ptr<GameModel> Create(std::shared_ptr<LevelModel> level) = 0;
  virtual std::shared_ptr<ITutorialGameSession> CreateTutorialSession(std::shared_ptr<LevelModel> level) = 0;
};

}  // namespace game
