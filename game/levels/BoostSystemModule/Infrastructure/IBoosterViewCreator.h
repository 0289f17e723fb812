#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/levels/BoostSystemModule/Infrastructure/BaseBoosterView.h"

namespace game {

// Loads the templates of booster buttons and keeps them.
class IBoosterResourcesLoader {
 public:
  virtual ~IBoosterResourcesLoader() = default;
  // Nothing where there is no such template.
  virtual Task<Asset<BaseBoosterView>> LoadBoosterAssetAsync(std::string assetKey, CancellationToken token) = 0;
};

// Makes the button of one kind of booster. The module that brings the kind binds it.
class IBoosterViewFactory {
 public:
  virtual ~IBoosterViewFactory() = default;
  virtual std::string BoosterId() const = 0;
  virtual Task<Ref<BaseBoosterView>> CreateBoosterViewAsync(Ref<SceneObject> parent, CancellationToken token) = 0;
};

// Makes the buttons of all kinds that are bound.
class IBoosterViewCreator {
 public:
  virtual ~IBoosterViewCreator() = default;
  // Fails for an unknown id, a missing template, and where the parent has gone meanwhile.
  virtual Task<Ref<BaseBoosterView>> CreateBoosterViewAsync(std::string boosterId, Ref<SceneObject> parent,
                                                            CancellationToken token) = 0;
};

// Base of those that make the button of a template.
class BaseBoosterViewFactory : public Object, public IBoosterViewFactory {
 public:
  BaseBoosterViewFactory(IBoosterResourcesLoader& resourcesLoader, IGameObjectFactory& gameObjectFactory)
      : _resourcesLoader(resourcesLoader), _gameObjectFactory(gameObjectFactory) {}

  Task<Ref<BaseBoosterView>> CreateBoosterViewAsync(Ref<SceneObject> parent, CancellationToken token) final;

 protected:
  virtual std::string AssetPath() const = 0;

 private:
  IBoosterResourcesLoader& _resourcesLoader;
  IGameObjectFactory& _gameObjectFactory;
};

}  // namespace game
