#include "game/player/UserProfile/Feature/UserProfileGlobalInstaller.h"

#include "game/player/UserProfile/Feature/AttributionInstaller.h"
#include "game/player/UserProfile/Feature/PlayerProfileSaveService.h"
#include "game/player/UserProfile/Feature/UserIdProvider.h"
#include "game/player/UserProfile/Feature/UserProfile.h"

namespace game {

void UserProfileModuleInstaller::InstallBindings(engine::Container& module) const {
  module.Bind<IUserProfile>().To<UserProfile>().AsSingle();
}

void UserProfileGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  BindFromResolveGetter<IUserProfile>(project).AsSingle();
  project.Bind<IUserIdProvider>().To<UserIdProvider>().AsSingle();
  project.Install<AttributionInstaller>();
  project.Bind<IPlayerProfileSaveService>().To<PlayerProfileSaveService>().AsSingle();
}

}  // namespace game
