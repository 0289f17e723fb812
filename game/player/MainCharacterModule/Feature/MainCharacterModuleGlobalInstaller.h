#pragma once

#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/player/MainCharacterModule/Feature/CharacterController.h"
#include "game/player/MainCharacterModule/Feature/CharacterDatabase.h"
#include "game/player/MainCharacterModule/Feature/FrameController.h"

namespace game {

struct MainCharacterModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    BindAsset<CharactersCollection>(project, "Collections/Characters");
    BindAsset<FramesCollection>(project, "Collections/Frames");
    project.Bind<ICharacterDatabase>().To<CharacterDatabase>().AsSingle();
    project.Bind<ICharacterFactory>().To<CharacterFactory>().AsSingle();
    project.Bind<ICharacterController>().To<CharacterController>().AsSingle();
    project.Bind<IFrameController>().To<FrameController>().AsSingle();
  }
};

}  // namespace game
