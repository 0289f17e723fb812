#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/outside/AppTrackingTransparencyModule/Infrastructure/ICustomATTService.h"

namespace game {

// Here no system wants the player to be asked.
class CustomATTService final : public ICustomATTService {
 public:
  bool ShouldRequestAppTrackingNativeAuthorization() override { return false; }
  bool ShouldRequestAppTrackingCustomAuthorization() override { return false; }
  engine::Task<> RequestNativeAuthorizationTracking(engine::CancellationToken) override {
    return engine::CompletedTask();
  }
  engine::Task<> RequestCustomAuthorizationTracking(engine::CancellationToken) override {
    return engine::CompletedTask();
  }
  void UpdateStatus(int) override {}
};

class CustomATTModuleGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<ICustomATTService>().To<CustomATTService>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "CustomATTModule"; }
};

}  // namespace game
