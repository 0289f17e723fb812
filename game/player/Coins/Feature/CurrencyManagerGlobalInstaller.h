#pragma once

#include "engine/core/Container.h"
#include "game/player/Coins/Feature/BaseCurrencyModel.h"
#include "game/player/Coins/Feature/CurrencyManager.h"

namespace game {

struct CurrencyManagerGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ICurrencyModel>().To<XpCurrencyModel>().AsCached();
    project.Bind<ICurrencyModel>().To<HolidayCurrencyModel>().AsCached();
    project.Bind<ICurrencyManager>().To<CurrencyManager>().AsSingle();
  }
};

}  // namespace game
