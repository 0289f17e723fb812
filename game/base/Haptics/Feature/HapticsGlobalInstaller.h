#pragma once

#include "engine/platform/HapticsStandIn.h"
#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/base/Haptics/Feature/HapticFeedback.h"

namespace game {

struct HapticsInstaller {
  void InstallBindings(engine::Container& module) const {
    module.Bind<engine::IHaptics>().To<engine::HapticsStandIn>().AsSingle();
    module.Bind<IHapticFeedback>().To<HapticFeedback>().AsSingle();
  }
};

class HapticsGlobalInstaller final : public GlobalInstallerBase<HapticsInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    BindFromResolveGetter<IHapticFeedback>(project).AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "Haptics"; }
};

}  // namespace game
