#pragma once

#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/play/LetterColorizerModule/Feature/ColorPatternService.h"

namespace game {

struct LetterColorizerModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "LetterColorizerModule");
    BindAsset<ColorPatternMaterialConfig>(module.Container(), "Configs/ColorPatternMaterialConfig");
    module.Share<IColorPatternService>().To<ColorPatternService>().AsSingle();
  }
};

}  // namespace game
