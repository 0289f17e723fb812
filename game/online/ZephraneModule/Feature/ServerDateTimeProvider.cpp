#include "game/online/ZephraneModule/Feature/ServerDateTimeProvider.h"

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/base/Core/Infrastructure/TypeName.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/online/ZephraneModule/Feature/RequestInfoProvider.h"
#include "game/online/ZephraneModule/Feature/RequestTimeTracker.h"
#include "game/online/ZephraneModule/Feature/ZephraneClientAPI.h"

namespace game {
namespace {

constexpr std::chrono::hours MaxDeviationFromUtcHours(12);

DateTime DeviceNow() { return AsDateTime(engine::Clock::LocalNow()); }

}  // namespace

ServerDateTimeProvider::ServerDateTimeProvider(IApplicationEventsProvider& applicationEventsProvider) {
  _focus = applicationEventsProvider.OnApplicationFocus.Subscribe([this](bool hasFocus) {
    if (hasFocus && _isInitialized) Sync({}).Forget();
  });
}

DateTime ServerDateTimeProvider::UtcNow() {
  SyncUnlessInitialized();
  return DeviceNow() + _serverOffset;
}

DateTime ServerDateTimeProvider::LocalNow() { return UtcNow() + _localOffset; }

void ServerDateTimeProvider::SyncUnlessInitialized() {
  if (!_isInitialized && !_isSyncing) Sync({}).Forget();
}

void ServerDateTimeProvider::SetServerTime(DateTime serverDateTime) {
  const DateTime deviceNow = DeviceNow();
  _serverOffset = serverDateTime - deviceNow;
  const std::chrono::seconds difference(TimestampHelper::ToUnixTimestamp(deviceNow) -
                                        TimestampHelper::ToUnixTimestamp(serverDateTime));
  _localOffset = std::clamp<std::chrono::seconds>(difference, -MaxDeviationFromUtcHours, MaxDeviationFromUtcHours);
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
    const engine::LocalTime start = engine::Clock::LocalNow();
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
