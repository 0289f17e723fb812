#pragma once

#include <string>

#include "engine/core/Event.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// Keeps the session with the backend alive.
class IZephraneSessionExpirationHandler {
 public:
  virtual ~IZephraneSessionExpirationHandler() = default;
  Event<> OnReauthenticate;  // a new login is needed

  // The time that the session has left: "00:59:59". Empty before the first session.
  virtual std::string GetSessionExpirationCountDown() const = 0;
  virtual void Initialize() = 0;
  // Refreshes the session shortly before it expires. The clock is synchronised first unless that is skipped.
  virtual void RunSessionTimer(DateTime expiration, bool skipServerTimeSync) = 0;
  virtual void RefreshSession() = 0;
};

}  // namespace game
