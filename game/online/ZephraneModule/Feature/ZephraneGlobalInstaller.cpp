#include "game/online/ZephraneModule/Feature/ZephraneGlobalInstaller.h"

#include "game/online/ZephraneModule/Feature/AndroidSharedPrefsWrapper.h"
#include "game/online/ZephraneModule/Feature/AppConfigProvider.h"
#include "game/online/ZephraneModule/Feature/Inventory/InventoryLocalData.h"
#include "game/online/ZephraneModule/Feature/Inventory/InventoryProvider.h"
#include "game/online/ZephraneModule/Feature/Inventory/ZephraneInventory.h"
#include "game/online/ZephraneModule/Feature/PermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Feature/ServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Feature/ServerNotificationsProcessor.h"
#include "game/online/ZephraneModule/Feature/ZephraneAuthManager.h"
#include "game/online/ZephraneModule/Feature/ZephraneInAppStore.h"
#include "game/online/ZephraneModule/Feature/ZephraneMigrationChecker.h"
#include "game/online/ZephraneModule/Feature/ZephraneSessionExpirationHandler.h"
#include "game/online/ZephraneModule/Feature/ZephraneStateStorage.h"
#include "game/online/ZephraneModule/Feature/ZephraneTournamentService.h"
#include "game/online/ZephraneModule/Feature/ZephraneUserProperties.h"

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
  project.Bind<IInventory>().To<ZephraneInventory>().AsCached();
  project.Bind<InventoryLocalData>().AsSingle();
  project.Bind<IInventoryProvider>().To<InventoryProvider>().AsSingle();
  project.Bind<IServerNotificationsProcessor>().To<ServerNotificationsProcessor>().AsSingle();
  project.Bind<IAndroidSharedPrefsWrapper, engine::IDisposable, AndroidSharedPrefsWrapper>()
      .To<AndroidSharedPrefsWrapper>()
      .AsSingle();
  project.Bind<IZephraneInAppStore>().To<ZephraneInAppStore>().AsSingle();
  project.Bind<IZephraneTournamentService>().To<ZephraneTournamentService>().AsSingle();
}

}  // namespace game
