#pragma once

#include "engine/core/Container.h"
#include "game/player/BadWordsModule/Feature/BadWordsService.h"

namespace game {

struct BadWordsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IBadWordsService>().To<BadWordsService>().AsSingle();
  }
};

}  // namespace game
