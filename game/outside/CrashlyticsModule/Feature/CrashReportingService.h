/*
 * Listens to the navigation from Initialize to Dispose and writes the route of each opened window
 * into the crash reports, once both consent and crash reporting are ready.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

namespace game {

// Tells the crash reports which scene and which popup were opened last.
class CrashReportingService final : public engine::IInitializable, public engine::IDisposable {
 public:
  CrashReportingService(ICrashlyticsManager& crashlyticsManager, INavigation& navigation,
                        IConsentService& consentService)
      : _crashlyticsManager(crashlyticsManager), _navigation(navigation), _consentService(consentService) {}

  void Initialize() override {
    _subscription = _navigation.OnOpenWindowHandler().Subscribe([this](const Route& route) {
      // The manager is asked first because SetCustomKey would otherwise log a warning for each
      // window. Windows opened before this point are not added later.
      if (_consentService.IsInitialized() && _crashlyticsManager.IsInitialized())
        _crashlyticsManager.SetCustomKey(route.KindName(), {route.Path()});
    });
  }
  void Dispose() override { _subscription.Unsubscribe(); }

 private:
  ICrashlyticsManager& _crashlyticsManager;
  INavigation& _navigation;
  IConsentService& _consentService;
  Subscription _subscription;
};

}  // namespace game
