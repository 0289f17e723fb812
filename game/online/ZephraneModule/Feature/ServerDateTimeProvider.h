#pragma once

#include "engine/core/Object.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"

namespace game {

// The device's clock, corrected by what the backend last said.
class ServerDateTimeProvider final : public Object, public IServerDateTimeProvider {
 public:
  explicit ServerDateTimeProvider(IApplicationEventsProvider& applicationEventsProvider);

  DateTime UtcNow() override;
  DateTime LocalNow() override;
  Task<DateTime> GetServerDateTime(CancellationToken token) override;
  Task<bool> Sync(CancellationToken token) override;
  void SetServerTime(DateTime serverDateTime) override;

 private:
  void SyncUnlessInitialized();

  TimeSpan _serverOffset{0};  // what the device's clock lacks to the backend's
  bool _isInitialized = false;
  bool _isSyncing = false;
  bool _wasLastSyncSuccessful = false;
  Subscription _focus;
};

}  // namespace game
