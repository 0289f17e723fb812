#pragma once

#include "engine/platform/AttributionStandIn.h"
#include "engine/templates/Template.h"
#include "game/player/UserProfile/Feature/AttributionWrapper.h"

namespace game {

// Binds what knows where the player came from in the project's container, and puts its object into the scene.
class AttributionInstaller {
 public:
  void InstallBindings(engine::Container& project) const {
    project.Bind<engine::IAttribution>().To<engine::AttributionStandIn>().AsSingle();
    project.Bind<IAttributionWrapper, engine::IDisposable, AttributionWrapper>().To<AttributionWrapper>().AsSingle();
    project.Bind<engine::IInitializable>().To<SceneObjectMaker>().AsSingle();
  }

 private:
  class SceneObjectMaker final : public engine::IInitializable {
   public:
    explicit SceneObjectMaker(engine::Container& container) : _container(container) {}
    void Initialize() override {
      engine::CreateComponent<AttributionSceneObject>(_container, "AttributionSceneObject");
    }

   private:
    engine::Container& _container;
  };
};

}  // namespace game
