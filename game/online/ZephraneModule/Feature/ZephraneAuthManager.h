#pragma once

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneSessionExpirationHandler.h"

namespace game {

// Never gives up: a failed login is repeated after a growing delay, until one succeeds.
class ZephraneAuthManager final : public Object, public IZephraneAuthManager {
 public:
  ZephraneAuthManager(IDebugMode& debugMode, IZephraneSessionExpirationHandler& sessionExpirationHandler,
                      IServerDateTimeProvider& serverDateTimeProvider)
      : _debugMode(debugMode),
        _sessionExpirationHandler(sessionExpirationHandler),
        _serverDateTimeProvider(serverDateTimeProvider) {}

  bool IsAuthorized() const override { return !UserId().empty(); }
  bool IsNewlyCreatedUser() const override;
  std::string UserId() const override;
  DateTime UserCreationDate() const override;
  const LoginBundle& Includes() const override { return _includes; }

  void Initialize() override;
  Task<bool> AuthenticateAsync() override;
  Task<> WaitUntilAnyAuthCompletedOrStartNew() override;

 private:
  // Lets testers choose environment and proxy by the link that opened the game.
  void SetUpFromDebugLink();
  wire::auth::v1::AuthenticateRequest CreateRequest() const;
  void HandleSuccess(const wire::auth::v1::Session& session, float requestTime);
  Task<> HandleFailure(std::exception_ptr failure, CancellationToken token);
  double TakeDelayBeforeRetry();

  IDebugMode& _debugMode;
  IZephraneSessionExpirationHandler& _sessionExpirationHandler;
  IServerDateTimeProvider& _serverDateTimeProvider;
  engine::Semaphore _attempt{1};
  CancellationTokenSource _attemptCancellation;
  int _failedAttempts = 0;  // since the last success
  bool _skipRestore = false;
  LoginBundle _includes;
  Subscription _reauthentication;
};

}  // namespace game
