#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/player/Coins/Feature/BaseCurrencyModel.h"
#include "game/player/Coins/Feature/CurrencyManager.h"

namespace game {

class CurrencyManagerGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<ICurrencyModel>().To<XpCurrencyModel>().AsCached();
    project.Bind<ICurrencyModel>().To<HolidayCurrencyModel>().AsCached();
    project.Bind<ICurrencyManager>().To<CurrencyManager>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "Currency"; }
};

}  // namespace game
