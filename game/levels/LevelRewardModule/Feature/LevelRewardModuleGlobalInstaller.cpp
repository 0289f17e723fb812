#include "game/levels/LevelRewardModule/Feature/LevelRewardModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/levels/LevelRewardModule/Feature/InventoryItemPrefabProvider.h"
#include "game/levels/LevelRewardModule/Feature/LevelRewardPopup.h"
#include "game/levels/LevelRewardModule/Feature/LevelRewardService.h"

namespace game {

void LevelRewardModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<LevelRewardAnalytics>().AsSingle();
  project.Bind<ILevelRewardService, engine::IInitializable, engine::IDisposable>().To<LevelRewardService>().AsSingle();
  BindAsset<InventoryItemPrefabsCollection>(project, "Collections/InventoryItemPrefabsCollection");
  project.Bind<IInventoryItemPrefabProvider>().To<InventoryItemPrefabProvider>().AsSingle();
  BindScreen<LevelRewardPopupPresenter>(project, NavigationRoutes::LevelRewardPopup);
}

}  // namespace game
