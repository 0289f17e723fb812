/*
 * Corrects the device's clock by the date header of a web server's answer. Sync starts SyncAsync
 * without waiting; GetServerTime sends the request, TakeServerTime stores the offset, and
 * SyncAsync turns the result into _delta, which UtcNow adds to the device's time.
 */
#include "game/base/Helpers/Feature/UnbiasedTime.h"

#include <ctime>

#include "engine/data/Log.h"
#include "game/base/Helpers/Infrastructure/DateTimeExtensions.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {
namespace {

// "Tue, 15 Nov 1994 08:12:31 GMT", and nothing else.
DateTime ParseHttpDate(const std::string& text) {
  constexpr char kPattern[] = "%a, %d %b %Y %H:%M:%S GMT";
  std::tm parts{};
  strptime(text.c_str(), kPattern, &parts);
  const std::time_t seconds = timegm(&parts);
  char again[64] = "";
  // strptime's result is not checked; instead the date is written out again and compared. "31 Feb
  // 2024" becomes 2 March in timegm, so it does not match and is refused.
  std::strftime(again, sizeof again, kPattern, gmtime_r(&seconds, &parts));
  if (text != again) throw std::invalid_argument("\"" + text + "\" is no date of the web");
  return TimestampHelper::ToUnixTimestamp(int64_t{seconds});
}

}  // namespace

UnbiasedTime::UnbiasedTime(IApplicationEventsProvider& eventsProvider, const WebServers& webServers)
    : _address(webServers.timeServerAddress), _focus(eventsProvider.OnApplicationFocus.Subscribe([this](bool hasFocus) {
        // Gaining the focus only renews a finished sync; the first one is left to UtcNow or an
        // explicit Sync.
        if (hasFocus && _isInitialized) Sync();
      })) {}

DateTime UnbiasedTime::UtcNow() {
  // Does not wait for the answer: while _delta is still zero, the device's own time is returned.
  if (!_isInitialized) Sync();
  return engine::Clock::UtcNow() + _delta;
}

DateTime UnbiasedTime::LocalNow() { return LocalTimeAt(UtcNow()); }

Task<> UnbiasedTime::SyncAsync() {
  const DateTime now = co_await GetServerTime();
  _delta = now - engine::Clock::UtcNow();
  // Also set after a failed request that GetServerTime has caught, so UtcNow does not ask again at
  // each call.
  _isInitialized = true;
}

Task<DateTime> UnbiasedTime::GetServerTime() {
  bool isKnown = false;
  try {
    engine::HttpRequest request;
    request.url = _address;
    // Only the headers are needed, so no body is requested.
    request.method = engine::HttpMethod::Head;
    const engine::HttpAnswer answer = co_await engine::Http::Send(request);
    engine::Http::Require(answer);
    const std::string header = answer.Header("date");
    if (header.empty())
      Log::Error("Date header not found to sync UTC time.");
    else
      TakeServerTime(header);
    // Not reached if the header cannot be parsed, so isKnown stays false.
    isKnown = !header.empty();
  } catch (const engine::HttpException& exception) {
    Log::Error("Error fetching time: {}", exception.what());
  } catch (const std::invalid_argument& exception) {
    Log::Error("Error while time syncing: {}", exception.what());
  }
  OnTimeSyncUpdated.Raise(isKnown);
  // With the device 5 seconds ahead, the offset is 5 and _delta becomes about -5. After a failure
  // the previous offset is used, at first zero.
  co_return engine::Clock::UtcNow() - _lastSyncTimeOffset;
}

void UnbiasedTime::TakeServerTime(const std::string& header) {
  // Parsed before anything is stored, so a bad header leaves the last offset untouched.
  const DateTime serverTime = ParseHttpDate(header);
  _lastSyncTimeOffset = engine::Clock::UtcNow() - serverTime;
  Log::Info("Last sync time updated to {} at game time {}, offset: {}",
            TimestampHelper::ToAmplitudeTimestamp(serverTime), engine::Time::Real(),
            std::chrono::duration<double>(_lastSyncTimeOffset).count());
}

}  // namespace game
