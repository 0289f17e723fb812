/*
 * Maps each game mode to a button template and creates buttons from them. The loader knows the
 * paths, while the factory asks it for the template of a mode and places a new instance in the
 * container it is given.
 */
#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/base/Core/Infrastructure/PrefabLoaderBase.h"
#include "game/lobby/Lobby/Feature/Buttons/PlayButtonViews.h"
#include "game/lobby/Lobby/Infrastructure/GameModeType.h"

namespace game {

// Every template must carry a view derived from BasePlayLevelButton, the type the factory hands
// out.
class PlayButtonPrefabsLoader final : public ManualPrefabLoaderBase<GameModeType, BasePlayLevelButton> {
 public:
  using ManualPrefabLoaderBase::ManualPrefabLoaderBase;

 protected:
  // A mode that is to have a button needs an entry here.
  std::map<GameModeType, std::string> PrefabPaths() const override {
    return {{GameModeType::Basic, "PlayButtons/LobbyV1/PlayButton-Normal"},
            {GameModeType::Hard, "PlayButtons/LobbyV1/PlayButton-Hard"},
            {GameModeType::Star, "PlayButtons/LobbyV1/PlayButton-Special"},
            {GameModeType::Random, "PlayButtons/LobbyV1/PlayButton-Random"},
            {GameModeType::Duel, "PlayButtons/LobbyV1/PlayButton-Duel"}};
  }
};

// Makes the buttons that lead into a game. Their templates are loaded with the first lobby.
class PlayButtonsViewFactory {
 public:
  PlayButtonsViewFactory(IGameObjectFactory& gameObjectFactory, PlayButtonPrefabsLoader& prefabsLoader)
      : _gameObjectFactory(gameObjectFactory), _prefabsLoader(prefabsLoader) {}

  // The result has the base type; a caller that needs more, such as the duel presenter, casts it
  // to the view it expects.
  Ref<BasePlayLevelButton> CreatePlayButton(Ref<SceneObject> container, GameModeType gameMode) {
    // The templates must be loaded by now, because the result is used at once.
    const auto button = _gameObjectFactory.CreateFromComponentOnPrefab(*_prefabsLoader.GetPrefab(gameMode));
    button->Owner().SetParent(container, false);
    return button;
  }

 private:
  IGameObjectFactory& _gameObjectFactory;
  PlayButtonPrefabsLoader& _prefabsLoader;
};

}  // namespace game
