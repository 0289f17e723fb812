/*
 * Binds the consent platform, the service that asks for consent, and the classes that keep, report
 * and refresh the do not sell flag, each as a single instance.
 */
#pragma once

#include "engine/platform/ConsentStandIn.h"
#include "game/outside/ConsentControl/Feature/ConsentService.h"
#include "game/outside/ConsentControl/Feature/DoNotSellAnalytics.h"
#include "game/outside/ConsentControl/Feature/DoNotSellFlagProvider.h"
#include "game/outside/ConsentControl/Feature/DoNotSellStateHandler.h"

namespace game {

struct ConsentControlGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<engine::IConsent>().To<engine::ConsentStandIn>().AsSingle();
    project.Bind<IConsentService, engine::IDisposable>().To<ConsentService>().AsSingle();
    project.Bind<IDoNotSellAnalytics>().To<DoNotSellAnalytics>().AsSingle();
    // One provider serves both interfaces, so a flag changed through the modifier is the one that
    // readers get.
    project.Bind<IDoNotSellFlagProvider, IDoNotSellFlagModifier>().To<DoNotSellFlagProvider>().AsSingle();
    project.Bind<IDoNotSellStateHandler, engine::IDisposable>().To<DoNotSellStateHandler>().AsSingle();
  }
};

}  // namespace game
