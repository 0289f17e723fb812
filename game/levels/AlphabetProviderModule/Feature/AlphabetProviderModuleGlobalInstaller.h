#pragma once

#include "engine/core/Container.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetStorage.h"

namespace game {

struct AlphabetProviderModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IAlphabetStorage>().To<AlphabetStorage>().AsSingle();
  }
};

}  // namespace game
