#pragma once

#include "game/base/ControlsModule/Feature/ControlsService.h"

namespace game {

struct ControlsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IControlsService, IControlsEditorApi, engine::IInitializable>().To<ControlsService>().AsSingle();
  }
};

}  // namespace game
