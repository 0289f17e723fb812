#pragma once

#include "engine/platform/IConsent.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"

namespace game {

// Asks until there is an answer, as nothing else begins before.
class ConsentService final : public engine::Object, public IConsentService, public engine::IDisposable {
 public:
  ConsentService(engine::IConsent& platform, IInternetConnectionChecker& internetConnectionChecker,
                 INavigation& navigation)
      : _platform(platform), _internetConnectionChecker(internetConnectionChecker), _navigation(navigation) {}

  bool IsInitialized() const override { return _isInitialized; }
  bool IsUserHasTcf() const override { return _isInitialized && !_tcfString.empty(); }
  bool IsUsaRegion() const override;
  engine::Task<> LaunchAsync(bool isDebugMode, engine::CancellationToken token) override;
  engine::Task<> CheckConsentAsync(engine::CancellationToken token) override;
  void Dispose() override;

 private:
  using Consents = std::vector<engine::IConsent::Given>;

  // False where the platform failed.
  engine::Task<bool> TryToLaunch(bool isDebugMode, engine::CancellationToken token);
  engine::Task<> CheckConnection(engine::CancellationToken token);
  engine::Task<> ProcessConsentResponse(Consents consents, engine::CancellationToken token);
  engine::Task<> RequestTcf();

  engine::IConsent& _platform;
  IInternetConnectionChecker& _internetConnectionChecker;
  INavigation& _navigation;
  bool _isInitialized = false;
  std::string _tcfString;  // the consents as advertisers read them
  std::string _countryCode;
  engine::CancellationTokenSource _lifetime;
};

}  // namespace game
