/*
 * Binds the encrypted file handler and the cache migrator as single instances; the migrator's
 * constructor takes the handler, which itself needs an IUserIdProvider from the container.
 */
#pragma once

#include "engine/core/Container.h"
#include "game/base/AntiFraudModule/Feature/CachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"

namespace game {

struct AntiFraudModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IEncryptedFilesHandler>().To<EncryptedFilesHandler>().AsSingle();
    project.Bind<ICachedFilesMigrator>().To<CachedFilesMigrator>().AsSingle();
  }
};

}  // namespace game
