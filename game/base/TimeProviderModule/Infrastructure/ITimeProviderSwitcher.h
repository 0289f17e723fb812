#pragma once

#include "engine/core/Event.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"

namespace game {

// The clock that all modules read: the server's or, for testers, the device's.
class ITimeProviderSwitcher : public IServerDateTimeProvider {
 public:
  Event<> SwitchTime;
  int64_t UnixNow() { return TimestampHelper::ToUnixTimestamp(UtcNow()); }
  virtual bool IsInitialized() const = 0;
  virtual void Initialize(bool withLocalTime) = 0;
  virtual void SwitchToLocal() = 0;
  virtual void SwitchToServer() = 0;
};

}  // namespace game
