#pragma once

#include "engine/core/Container.h"
#include "game/online/DlcModule/Feature/DlcProfileManager.h"

namespace game {

struct DlcModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<engine::IInitializable>().To<DlcProfileManager>().AsSingle();
  }
};

}  // namespace game
