#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/levels/EncryptionModule/Feature/CipherImageProvider.h"
#include "game/levels/EncryptionModule/Feature/EncryptorFactory.h"

namespace game {

struct EncryptionModuleInstaller {
  void InstallBindings(engine::Container& container) const {
    container.Bind<IEncryptorFactory>().To<EncryptorFactory>().AsSingle();
    container.Bind<ICipherImageProvider>().To<CipherImageProvider>().AsSingle();
  }
};

class EncryptionModuleGlobalInstaller final : public GlobalInstallerBase<EncryptionModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    BindFromResolveGetter<IEncryptorFactory>(project).AsSingle();
    BindFromResolveGetter<ICipherImageProvider>(project).AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "EncryptionModule"; }
};

}  // namespace game
