#include "game/play/Gameplay/Feature/Session/GameSessionFactory.h"

#include "game/play/Gameplay/Infrastructure/GameSessionModel.h"

namespace game {

std::shared_ptr<GameModel> GameSessionFactory::Create(std::shared_ptr<LevelModel> level) {
  auto game = std::make_shared<GameModel>();
  const auto add = [&](GameSessionType type) {
    game->gameSessions.push_back(_container.ResolveShared<GameSessionModel>(type));
    game->gameSessions.back()->session->Initialize(level);
  };
  if (level->HasPicture()) add(GameSessionType::Picture);
  add(GameSessionType::Default);
  return game;
}

std::shared_ptr<ITutorialGameSession> GameSessionFactory::CreateTutorialSession(std::shared_ptr<LevelModel> level) {
  const auto session = _container.ResolveShared<ITutorialGameSession>();
  session->Initialize(std::move(level));
  return session;
}

}  // namespace game
