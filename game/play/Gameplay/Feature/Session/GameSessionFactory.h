#pragma once

#include "engine/core/Container.h"
#include "game/play/Gameplay/Infrastructure/IGameSessionFactory.h"

namespace game {

// Each kind of session is a binding of GameSessionModel under its GameSessionType.
class GameSessionFactory final : public IGameSessionFactory {
 public:
  explicit GameSessionFactory(engine::Container& container) : _container(container) {}

  std::shared_ptr<GameModel> Create(std::shared_ptr<LevelModel> level) override;
  std::shared_ptr<ITutorialGameSession> CreateTutorialSession(std::shared_ptr<LevelModel> level) override;

 private:
  engine::Container& _container;
};

}  // namespace game
