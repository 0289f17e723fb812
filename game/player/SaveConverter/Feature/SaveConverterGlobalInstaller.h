#pragma once

#include "engine/core/Container.h"
#include "game/player/SaveConverter/Feature/SaveConverterExecutor.h"

namespace game {

struct SaveConverterGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ISaveConverterExecutor>().To<SaveConverterExecutor>().AsSingle();
  }
};

}  // namespace game
