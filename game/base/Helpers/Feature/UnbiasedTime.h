#pragma once

#include "engine/net/Http.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/base/Helpers/Infrastructure/IUnbiasedTime.h"
#include "game/base/Helpers/Infrastructure/WebServers.h"

namespace game {

// Asks a web server for the time, at the first need and whenever the game gains the focus. Where it does not answer,
// the last known deviation of the device's clock holds.
class UnbiasedTime final : public Object, public IUnbiasedTime {
 public:
  UnbiasedTime(IApplicationEventsProvider& eventsProvider, const WebServers& webServers);

  DateTime UtcNow() override;
  DateTime LocalNow() override;
  bool IsInitialized() const override { return _isInitialized; }
  void Sync() override { SyncAsync().Forget(); }

 private:
  Task<> SyncAsync();
  // The server's time, or the best guess.
  Task<DateTime> GetServerTime();
  void TakeServerTime(const std::string& header);

  const std::string _address;
  Subscription _focus;
  TimeSpan _lastSyncTimeOffset{};  // how far the device was ahead of the server
  TimeSpan _delta{};               // from the device's time to the true one
  bool _isInitialized = false;
};

}  // namespace game
