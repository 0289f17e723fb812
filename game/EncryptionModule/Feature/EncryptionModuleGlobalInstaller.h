/*
 * Binds the encryptor factory as a single instance in a module container named EncryptionModule,
 * then binds the same interface in the project container through a resolving getter, so that users
 * there depend on the interface alone.
 */
#pragma once

#include "game/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/EncryptionModule/Feature/EncryptorFactory.h"

namespace game {

struct EncryptionModuleInstaller {
  void InstallBindings(engine::Container& container) const {
    container.Bind<IEncryptorFactory>().To<EncryptorFactory>().AsSingle();
  }
};

class EncryptionModuleGlobalInstaller final : public GlobalInstallerBase<EncryptionModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    BindFromResolveGetter<IEncryptorFactory>(project).AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "EncryptionModule"; }
};

}  // namespace game
