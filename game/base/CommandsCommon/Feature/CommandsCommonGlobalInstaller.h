#pragma once

#include "engine/core/Container.h"
#include "game/base/CommandsCommon/Feature/CompositeCommandFactory.h"

namespace game {

struct CommandsCommonGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ICompositeCommandFactory>().To<CompositeCommandFactory>().AsSingle();
  }
};

}  // namespace game
