#pragma once

#include "engine/core/Container.h"
#include "game/base/LocalizationService/Feature/L12.h"

namespace game {

struct LocalizationServiceGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IL12, L12, engine::IInitializable>().To<L12>().AsSingle();
  }
};

}  // namespace game
