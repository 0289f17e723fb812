#pragma once

#include "engine/core/Object.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneSessionExpirationHandler.h"

namespace game {

// Refreshes the session a minute before its end. Where that fails, or comes too late, it asks for a new login.
class ZephraneSessionExpirationHandler final : public Object, public IZephraneSessionExpirationHandler {
 public:
  ZephraneSessionExpirationHandler(IServerDateTimeProvider& serverDateTimeProvider,
                                   IInternetConnectionChecker& internetConnectionChecker)
      : _serverDateTimeProvider(serverDateTimeProvider), _internetConnectionChecker(internetConnectionChecker) {}

  std::string GetSessionExpirationCountDown() const override { return _countDown; }
  void Initialize() override;
  void RunSessionTimer(DateTime expiration, bool skipServerTimeSync) override;
  void RefreshSession() override { RefreshSessionAsync().Forget(); }

 private:
  Task<> WatchSession(DateTime expiration, bool skipServerTimeSync);
  Task<> RefreshSessionAsync();
  Task<> CheckAfterReconnection();

  IServerDateTimeProvider& _serverDateTimeProvider;
  IInternetConnectionChecker& _internetConnectionChecker;
  DateTime _expiration;
  bool _isTimerRunning = false;
  std::string _countDown;
  Subscription _connectionState;
};

}  // namespace game
