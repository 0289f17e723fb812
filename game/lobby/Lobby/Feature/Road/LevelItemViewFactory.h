#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/base/Core/Infrastructure/PrefabLoaderBase.h"
#include "game/lobby/Lobby/Feature/Road/BaseLevelView.h"
#include "game/lobby/Lobby/Feature/Road/LevelMechanicSpriteCollection.h"

namespace game {

class LevelItemPrefabLoaderLobby final : public ManualPrefabLoaderBase<GameModeType, BaseLevelView> {
 public:
  using ManualPrefabLoaderBase::ManualPrefabLoaderBase;

 protected:
  std::map<GameModeType, std::string> PrefabPaths() const override {
    return {{GameModeType::Basic, "Levels/LobbyV1/LevelCell-Default"},
            {GameModeType::Hard, "Levels/LobbyV1/LevelCell-Hard"},
            {GameModeType::Star, "Levels/LobbyV1/LevelCell-Star"},
            {GameModeType::Random, "Levels/LobbyV1/LevelCell-Random"}};
  }
};

// Makes the stones of the road.
class LevelItemViewFactory final : public Object {
 public:
  using Levels = std::vector<Ref<BaseLevelView>>;

  LevelItemViewFactory(IGameObjectFactory& gameObjectFactory, LevelItemPrefabLoaderLobby& prefabLoader,
                       Asset<LevelMechanicSpriteCollection>& mechanicSprites)
      : _gameObjectFactory(gameObjectFactory), _prefabLoader(prefabLoader), _mechanicSprites(mechanicSprites) {}

  // One for each level, in their order.
  Task<Levels> CreateNormalLevelsAsync(std::vector<JourneyLevelModel> journeyLevels, CancellationToken token);
  // The one after the last level, once the others are there.
  Ref<BaseLevelView> CreateRandomLevel(int pendingLevel, int index) {
    return Create(GameModeType::Random, pendingLevel, index, JourneyLevelState::Active);
  }

 private:
  Ref<BaseLevelView> Create(GameModeType gameMode, int number, int index, JourneyLevelState state);

  IGameObjectFactory& _gameObjectFactory;
  LevelItemPrefabLoaderLobby& _prefabLoader;
  Asset<LevelMechanicSpriteCollection>& _mechanicSprites;
};

}  // namespace game
