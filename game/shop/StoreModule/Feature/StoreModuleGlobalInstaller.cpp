#include "game/shop/StoreModule/Feature/StoreModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/shop/StoreModule/Feature/DeferredPurchasesService.h"
#include "game/shop/StoreModule/Feature/PurchasePopups.h"
#include "game/shop/StoreModule/Feature/StoreButtonPresenter.h"
#include "game/shop/StoreModule/Feature/StoreInitializerService.h"
#include "game/shop/StoreModule/Feature/StorePopup.h"
#include "game/shop/StoreModule/Feature/StoreService.h"

namespace game {

void StoreModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "StoreModule");
  module.Share<IStoreService, engine::IDisposable>().To<StoreService>().AsSingle();
  module.Bind<StoreAnalytics>().AsSingle();
  module.Share<IStoreButtonPresenter>().To<StoreButtonPresenter>().AsTransient();
  module.Bind<IStoreItemTypeViewFactory>().To<BoosterStoreItemViewFactory>().AsTransient();
  module.Bind<StoreItemViewFactory>().AsSingle();
  module.Bind<StoreItemResourceProvider>().AsSingle();
  module.Bind<IStoreItemsWrapper>().To<BoosterItemsWrapper>().AsTransient();
  module.Share<IStoreInitializerService, engine::IDisposable>().To<StoreInitializerService>().AsSingle();
  module.Share<IDeferredPurchasesService, engine::IInitializable, engine::IDisposable>()
      .To<DeferredPurchasesService>()
      .AsSingle();

  BindScreen<StorePopupPresenter>(module, NavigationRoutes::StorePopup);
  BindScreen<StorePurchaseLoadingPopupPresenter>(module, NavigationRoutes::StorePurchaseLoadingPopup);
  BindScreen<StorePurchaseStatusPopupPresenter>(module, NavigationRoutes::StorePurchaseStatusPopup);
  BindScreen<StorePurchaseMultipleStatusPopupPresenter>(module, NavigationRoutes::StorePurchaseMultipleStatusPopup);
  BindScreen<StorePurchaseDeferredPopupPresenter>(module, NavigationRoutes::StorePurchaseDeferredPopup);
}

}  // namespace game
