/*
 * Binds a tracking permission service for platforms without such a prompt: it says no to both
 * questions and ignores the status.
 */
#pragma once

#include "engine/core/Container.h"
#include "game/outside/AppTrackingTransparencyModule/Infrastructure/ICustomATTService.h"

namespace game {

// Here no system wants the player to be asked.
class CustomATTService final : public ICustomATTService {
 public:
  bool ShouldRequestAppTrackingNativeAuthorization() override { return false; }
  bool ShouldRequestAppTrackingCustomAuthorization() override { return false; }
  // Already complete when it is returned, so a caller that awaits it without asking first goes
  // straight on.
  Task<> RequestNativeAuthorizationTracking(CancellationToken) override { return CompletedTask(); }
  Task<> RequestCustomAuthorizationTracking(CancellationToken) override { return CompletedTask(); }
  void UpdateStatus(int) override {}
};

struct CustomATTModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ICustomATTService>().To<CustomATTService>().AsSingle();
  }
};

}  // namespace game
