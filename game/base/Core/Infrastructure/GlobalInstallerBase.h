#pragma once

#include "engine/core/Container.h"

namespace game {

// Base of a module's global installer. It gives the module a container of its own, which `ModuleInstaller` fills; the
// module then shows chosen contracts to all others through BindFromResolveGetter.
template <class ModuleInstaller>
class GlobalInstallerBase {
 public:
  virtual ~GlobalInstallerBase() = default;

  // Runs once, while the project's container is built. A module that adds bindings calls this first.
  virtual void InstallBindings(engine::Container& project) {
    const std::shared_ptr<engine::Container> module = project.CreateChild();
    module->Install<ModuleInstaller>();
    project.Bind<engine::Container>().WithId(SubContainerName()).ToInstance(module);
  }

 protected:
  // The name under which the project's container knows the module's; no two modules share one.
  virtual std::string SubContainerName() const = 0;

  // Finds the module's container from whoever asks.
  std::function<engine::Container&(engine::Container&)> SubContainerInstanceGetter() const {
    return [name = SubContainerName()](engine::Container& asker) -> engine::Container& {
      return asker.Resolve<engine::Container>(name);
    };
  }

  // Serves contracts from the module's container; the caller adds the scope. The first one must be bound there, further
  // ones are those of the same object.
  template <class... Contracts>
  auto BindFromResolveGetter(engine::Container& project) const {
    return project.Bind<Contracts...>().FromContainer(SubContainerInstanceGetter());
  }
};

// For modules whose own container holds nothing.
struct EmptyInstaller {
  void InstallBindings(engine::Container&) const {}
};

}  // namespace game
