/*
 * Binds the player's profile and the services around it in the project's container, each as a
 * single object, and lets AttributionInstaller add its own bindings to the same container.
 */
#include "game/player/UserProfile/Feature/UserProfileGlobalInstaller.h"

#include "game/player/UserProfile/Feature/AttributionInstaller.h"
#include "game/player/UserProfile/Feature/PlayerProfileSaveService.h"
#include "game/player/UserProfile/Feature/UserActivityService.h"
#include "game/player/UserProfile/Feature/UserIdProvider.h"
#include "game/player/UserProfile/Feature/UserProfile.h"

namespace game {

void UserProfileGlobalInstaller::InstallBindings(engine::Container& project) const {
  // One object stands behind both interfaces, so a reset or StopSaving acts on the very records
  // that others read and set.
  project.Bind<IUserProfile, IUserProfileReset>().To<UserProfile>().AsSingle();
  project.Bind<IUserIdProvider>().To<UserIdProvider>().AsSingle();
  project.Bind<IUserActivityService>().To<UserActivityService>().AsSingle();
  project.Install<AttributionInstaller>();
  project.Bind<IPlayerProfileSaveService>().To<PlayerProfileSaveService>().AsSingle();
}

}  // namespace game
