#include "game/outside/GameTimeMonitorModule/Feature/NewDayObserver.h"

#include "engine/core/Waits.h"

namespace game {

Task<> NewDayObserver::Observe(CancellationToken token) {
  // A clock that is corrected by less than this has seen the same midnight before.
  constexpr std::chrono::hours kLargestCorrection(1);

  co_await engine::Until([this] { return _clock.IsInitialized(); }, token);
  const auto midnightAfter = [](DateTime time) { return std::chrono::ceil<std::chrono::days>(time + TimeSpan(1)); };
  DateTime midnight = midnightAfter(_clock.LocalNow());
  while (true) {
    co_await engine::Delay(1, token, engine::TimeKind::Real);
    const DateTime now = _clock.LocalNow();
    const bool isNewDay = now >= midnight;
    const bool wasSetBack = midnight - now > std::chrono::days(1) + kLargestCorrection;
    if (isNewDay || wasSetBack) midnight = midnightAfter(now);
    if (isNewDay) NewDayStarted.Raise();
  }
}

}  // namespace game
