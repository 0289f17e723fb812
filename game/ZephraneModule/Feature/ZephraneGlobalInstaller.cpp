/*
 * Binds the implementations of the backend module in the project's container: login and session,
 * state storage, configuration, server time, inventory, notifications, store and tournaments.
 * Other code asks for the interfaces, so an implementation can be exchanged here without touching
 * its users. The exception is AndroidSharedPrefsWrapper, which can be asked for by its class as
 * well.
 */
#include "game/ZephraneModule/Feature/ZephraneGlobalInstaller.h"

#include "game/ZephraneModule/Feature/AndroidSharedPrefsWrapper.h"
#include "game/ZephraneModule/Feature/AppConfigProvider.h"
#include "game/ZephraneModule/Feature/Inventory/InventoryLocalData.h"
#include "game/ZephraneModule/Feature/Inventory/InventoryProvider.h"
#include "game/ZephraneModule/Feature/Inventory/ZephraneInventory.h"
#include "game/ZephraneModule/Feature/PermissionDeniedHandler.h"
#include "game/ZephraneModule/Feature/ServerDateTimeProvider.h"
#include "game/ZephraneModule/Feature/ServerNotificationsProcessor.h"
#include "game/ZephraneModule/Feature/ZephraneAuthManager.h"
#include "game/ZephraneModule/Feature/ZephraneInAppStore.h"
#include "game/ZephraneModule/Feature/ZephraneMigrationChecker.h"
#include "game/ZephraneModule/Feature/ZephraneSessionExpirationHandler.h"
#include "game/ZephraneModule/Feature/ZephraneStateStorage.h"
#include "game/ZephraneModule/Feature/ZephraneTournamentService.h"
#include "game/ZephraneModule/Feature/ZephraneUserProperties.h"

namespace game {

void ZephraneGlobalInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<IZephraneAuthManager>().To<ZephraneAuthManager>().AsSingle();
  project.Bind<IZephraneSessionExpirationHandler>().To<ZephraneSessionExpirationHandler>().AsSingle();
  project.Bind<IZephraneStateStorage>().To<ZephraneStateStorage>().AsSingle();
  project.Bind<IZephraneUserProperties>().To<ZephraneUserProperties>().AsSingle();
  project.Bind<IZephraneMigrationChecker>().To<ZephraneMigrationChecker>().AsSingle();
  project.Bind<IAppConfigProvider>().To<AppConfigProvider>().AsSingle();
  project.Bind<IPermissionDeniedHandler>().To<PermissionDeniedHandler>().AsSingle();
  project.Bind<IServerDateTimeProvider>().To<ServerDateTimeProvider>().AsSingle();
  // The one binding here that is cached and not single. It gives this inventory itself, whereas
  // IInventoryProvider gives the one in use, which is none until the start-up has chosen; code
  // that has to follow that choice takes the provider.
  project.Bind<IInventory>().To<ZephraneInventory>().AsCached();
  project.Bind<IInventoryLocalData>().To<InventoryLocalData>().AsSingle();
  project.Bind<IInventoryProvider>().To<InventoryProvider>().AsSingle();
  project.Bind<IServerNotificationsProcessor>().To<ServerNotificationsProcessor>().AsSingle();
  // Bound under three types in one statement, so that they share an instance: whoever disposes of
  // it through IDisposable reaches the same object that the others use.
  project.Bind<IAndroidSharedPrefsWrapper, engine::IDisposable, AndroidSharedPrefsWrapper>()
      .To<AndroidSharedPrefsWrapper>()
      .AsSingle();
  project.Bind<IZephraneInAppStore>().To<ZephraneInAppStore>().AsSingle();
  project.Bind<IZephraneTournamentService>().To<ZephraneTournamentService>().AsSingle();
}

}  // namespace game
