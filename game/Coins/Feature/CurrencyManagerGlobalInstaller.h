/*
 * Binds the currency models and the manager that works on them straight into the project
 * container, with no bindings of a module of its own.
 */
#pragma once

#include "game/Coins/Feature/BaseCurrencyModel.h"
#include "game/Coins/Feature/CurrencyManager.h"
#include "game/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

class CurrencyManagerGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    // Both models share one interface and are told apart by their currency id, so each must have
    // its own.
    project.Bind<ICurrencyModel>().To<XpCurrencyModel>().AsCached();
    project.Bind<ICurrencyModel>().To<HolidayCurrencyModel>().AsCached();
    project.Bind<ICurrencyManager>().To<CurrencyManager>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "Currency"; }
};

}  // namespace game
