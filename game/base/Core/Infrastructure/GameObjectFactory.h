#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/base/Core/Infrastructure/ISceneHelper.h"

namespace game {

class GameObjectFactory final : public IGameObjectFactory {
 public:
  GameObjectFactory(engine::Container& container, std::shared_ptr<ISceneHelper> sceneHelper)
      : _container(container), _sceneHelper(std::move(sceneHelper)) {}

 protected:
  Ref<SceneObject> Create(const SceneObject& prefab, bool dontDestroy) override {
    if (!dontDestroy) return engine::Instantiate(_container, prefab, _sceneHelper->Root());
    const Ref<SceneObject> created = engine::Instantiate(_container, prefab);
    created->Keep();
    return created;
  }

 private:
  engine::Container& _container;
  const std::shared_ptr<ISceneHelper> _sceneHelper;
};

}  // namespace game
