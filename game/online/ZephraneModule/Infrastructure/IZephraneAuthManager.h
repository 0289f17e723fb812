#pragma once

#include "engine/core/Task.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/auth/v1/auth_service.pb.h"

namespace game {

// Logs the player in to the backend, and keeps what the last login brought along.
class IZephraneAuthManager {
 public:
  using LoginBundle = wire::auth::v1::Includes;

  virtual ~IZephraneAuthManager() = default;
  Event<std::exception_ptr> OnLoginFailed;
  Event<> OnLoginSuccess;

  virtual bool IsAuthorized() const = 0;
  virtual bool IsNewlyCreatedUser() const = 0;
  virtual std::string UserId() const = 0;  // empty before the first login
  virtual DateTime UserCreationDate() const = 0;
  virtual const LoginBundle& Includes() const = 0;  // empty before the first login

  virtual void Initialize() = 0;
  // One attempt, which repeats itself after a failure. False when another is under way.
  virtual Task<bool> AuthenticateAsync() = 0;
  virtual Task<> WaitUntilAnyAuthCompletedOrStartNew() = 0;
};

}  // namespace game
