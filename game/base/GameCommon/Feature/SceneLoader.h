#pragma once

#include "engine/scene/Scenes.h"
#include "game/base/GameCommon/Infrastructure/ISceneLoader.h"

namespace game {

class SceneLoader final : public ISceneLoader {
 public:
  explicit SceneLoader(engine::Container& container) : _container(container) {}
  void LoadScene(const std::string& sceneName) override { engine::Scenes::Load(sceneName, _container); }
  Task<> LoadSceneAsync(std::string sceneName) override {
    return engine::Scenes::LoadAsync(std::move(sceneName), _container);
  }

 private:
  engine::Container& _container;
};

}  // namespace game
