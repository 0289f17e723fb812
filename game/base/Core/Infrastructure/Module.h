#pragma once

#include "engine/core/Container.h"

namespace game {

// The container of a module, below the project's. What is bound there serves the module alone; what it shares serves
// everybody.
class Module {
 public:
  // No two modules have the same name.
  Module(engine::Container& project, const std::string& name) : _project(project), _container(project.CreateChild()) {
    project.Bind<engine::Container>().WithId(name).ToInstance(_container);
  }

  template <class... Contracts>
  auto Bind() {
    return _container->Bind<Contracts...>();
  }
  template <class... Contracts>
  auto Share() {
    return _container->BindAlsoIn<Contracts...>(_project);
  }

  // For helpers that bind a whole group of things.
  engine::Container& Project() { return _project; }
  engine::Container& Container() { return *_container; }

 private:
  engine::Container& _project;
  const std::shared_ptr<engine::Container> _container;
};

}  // namespace game
