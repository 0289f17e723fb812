#pragma once

#include "engine/core/Container.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/outside/AppTrackingTransparencyModule/Infrastructure/ICustomATTService.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"

namespace game {

// Where the game begins: it asks for what must be asked first, and opens the loading screen, which does the rest.
class EntryPointProvider final : public Object, public engine::IInitializable, public engine::IDisposable {
 public:
  EntryPointProvider(INavigation& navigation, ICustomATTService& trackingPermission, IConsentService& consentService,
                     IDebugMode& debugMode)
      : _navigation(navigation),
        _trackingPermission(trackingPermission),
        _consentService(consentService),
        _debugMode(debugMode) {}

  void Initialize() override;
  void Dispose() override { _ended.request_stop(); }

 private:
  Task<> Begin(CancellationToken token);

  INavigation& _navigation;
  ICustomATTService& _trackingPermission;
  IConsentService& _consentService;
  IDebugMode& _debugMode;
  CancellationTokenSource _ended;
};

}  // namespace game
