/*
 * Binds the engine's haptics and the game's interface to them in one module. HapticFeedback's
 * constructor takes an engine::IHaptics, which the first binding provides.
 */
#pragma once

#include "engine/platform/HapticsStandIn.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/Haptics/Feature/HapticFeedback.h"

namespace game {

struct HapticsGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "Haptics");
    module.Bind<engine::IHaptics>().To<engine::HapticsStandIn>().AsSingle();
    module.Share<IHapticFeedback>().To<HapticFeedback>().AsSingle();
  }
};

}  // namespace game
