/*
 * Keeps the state of the player's consent and the loop that obtains it. The state is written while
 * an answer is processed, and the queries read it without waiting. Dispose cancels what is running
 * and makes the service uninitialised again.
 */
#pragma once

#include "engine/platform/IConsent.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"

namespace game {

// Asks until there is an answer, as nothing else begins before.
class ConsentService final : public Object, public IConsentService, public engine::IDisposable {
 public:
  ConsentService(engine::IConsent& platform, IInternetConnectionChecker& internetConnectionChecker,
                 INavigation& navigation)
      : _platform(platform), _internetConnectionChecker(internetConnectionChecker), _navigation(navigation) {}

  bool IsInitialized() const override { return _isInitialized; }
  // An optional that holds nothing differs from "", so a string that is pending or failed gives
  // true. After initialisation only a stored empty string gives false.
  bool IsUserHasTcf() const override { return _isInitialized && _tcfString != ""; }
  bool IsUsaRegion() const override;
  Task<> LaunchAsync(bool isDebugMode, CancellationToken token) override;
  Task<> CheckConsentAsync(CancellationToken token) override;
  void Dispose() override;

 private:
  using Consents = std::vector<engine::IConsent::Given>;

  // False where the platform failed.
  Task<bool> TryToLaunch(bool isDebugMode, CancellationToken token);
  // Returns at once when connected, otherwise after the popup has closed; it does not check again.
  Task<> CheckConnection(CancellationToken token);
  Task<> ProcessConsentResponse(Consents consents, CancellationToken token);
  Task<> RequestTcf();

  engine::IConsent& _platform;
  IInternetConnectionChecker& _internetConnectionChecker;
  INavigation& _navigation;
  bool _isInitialized = false;
  std::optional<std::string> _tcfString;  // the consents as advertisers read them; nothing until the platform tells
  std::string _countryCode;
  // Stopped by Dispose and not renewed, so a launch after that begins with a cancelled token.
  CancellationTokenSource _lifetime;
};

}  // namespace game
