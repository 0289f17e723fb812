#include "game/online/ZephraneModule/Feature/ServerDateTimeProvider.h"

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/base/Core/Infrastructure/TypeName.h"
#include "game/base/Helpers/Infrastructure/DateTimeExtensions.h"
#include "game/online/ZephraneModule/Feature/RequestInfoProvider.h"
#include "game/online/ZephraneModule/Feature/RequestTimeTracker.h"
#include "game/online/ZephraneModule/Feature/ZephraneClientAPI.h"

namespace game {

ServerDateTimeProvider::ServerDateTimeProvider(IApplicationEventsProvider& applicationEventsProvider) {
  _focus = applicationEventsProvider.OnApplicationFocus.Subscribe([this](bool hasFocus) {
    if (hasFocus && _isInitialized) Sync({}).Forget();
  });
}

DateTime ServerDateTimeProvider::UtcNow() {
  SyncUnlessInitialized();
  return engine::Clock::UtcNow() + _serverOffset;
}

DateTime ServerDateTimeProvider::LocalNow() { return LocalTimeAt(UtcNow()); }

void ServerDateTimeProvider::SyncUnlessInitialized() {
  if (!_isInitialized && !_isSyncing) Sync({}).Forget();
}

void ServerDateTimeProvider::SetServerTime(DateTime serverDateTime) {
  _serverOffset = serverDateTime - engine::Clock::UtcNow();
  _isInitialized = true;
}

Task<DateTime> ServerDateTimeProvider::GetServerDateTime(CancellationToken token) {
  const auto response = co_await ZephraneClientAPI::GetServerTimeAsync({}, std::move(token));
  if (!response.has_time()) throw std::runtime_error("The answer has no time");
  co_return RequestInfoProvider::GetDateTimeFromUnixTimeStamp(response.time().seconds(), false);
}

Task<bool> ServerDateTimeProvider::Sync(CancellationToken token) {
  if (_isSyncing) {
    co_await engine::Until([this] { return !_isSyncing; }, token);
    co_return _wasLastSyncSuccessful;
  }
  _isSyncing = true;
  _wasLastSyncSuccessful = false;
  try {
    const engine::UtcTime start = engine::Clock::UtcNow();
    DateTime serverDateTime = co_await GetServerDateTime(token);
    if (RequestTimeTracker::CalculateRequestTimeSeconds(start) > RequestTimeTracker::kLongestWaySeconds)
      serverDateTime = co_await GetServerDateTime(token);
    SetServerTime(serverDateTime);
    _wasLastSyncSuccessful = true;
  } catch (const engine::OperationCanceledException&) {
  } catch (const std::exception& exception) {
    Log::Error("Failed to sync server time: {} -> {}", ShortTypeName(typeid(exception)), exception.what());
  }
  _isSyncing = false;
  co_return _wasLastSyncSuccessful;
}

}  // namespace game
