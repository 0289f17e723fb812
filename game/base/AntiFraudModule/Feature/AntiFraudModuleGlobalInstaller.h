#pragma once

#include "game/base/AntiFraudModule/Feature/CachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"
#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

class AntiFraudModuleGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<IEncryptedFilesHandler>().To<EncryptedFilesHandler>().AsSingle();
    project.Bind<ICachedFilesMigrator>().To<CachedFilesMigrator>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "AntiFraudModule"; }
};

}  // namespace game
