#pragma once

#include "engine/platform/PurchasesStandIn.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/shop/InAppPurchaseModule/Feature/GamingServices.h"
#include "game/shop/InAppPurchaseModule/Feature/InAppProductStorage.h"
#include "game/shop/InAppPurchaseModule/Feature/PurchaseHistoryService.h"
#include "game/shop/InAppPurchaseModule/Feature/PurchaseService.h"

namespace game {

struct InAppPurchaseModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "InAppPurchaseModule");
    module.Share<engine::IPurchases, engine::PurchasesStandIn>().To<engine::PurchasesStandIn>().AsSingle();
    module.Bind<InAppPurchaseAnalytics>().AsSingle();
    module.Share<IGamingServices>().To<GamingServices>().AsSingle();
    module.Share<IInAppProductStorage>().To<InAppProductStorage>().AsSingle();
    module.Share<IPurchaseHistoryService>().To<PurchaseHistoryService>().AsSingle();
    module.Share<IPurchaseService>().To<PurchaseService>().AsSingle();
  }
};

}  // namespace game
