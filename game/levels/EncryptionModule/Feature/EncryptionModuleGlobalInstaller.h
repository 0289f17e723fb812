#pragma once

#include "engine/core/Container.h"
#include "game/levels/EncryptionModule/Feature/CipherImageProvider.h"
#include "game/levels/EncryptionModule/Feature/EncryptorFactory.h"

namespace game {

struct EncryptionModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IEncryptorFactory>().To<EncryptorFactory>().AsSingle();
    project.Bind<ICipherImageProvider>().To<CipherImageProvider>().AsSingle();
  }
};

}  // namespace game
