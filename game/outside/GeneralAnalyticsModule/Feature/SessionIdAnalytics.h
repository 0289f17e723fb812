#pragma once

#include "engine/platform/IProductAnalytics.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/ISessionIdAnalytics.h"

namespace game {

// The service begins a new session by itself, at the latest when the player returns after a while.
class SessionIdAnalytics final : public ISessionIdAnalytics, public engine::IInitializable, public engine::IDisposable {
 public:
  SessionIdAnalytics(IApplicationEventsProvider& events, engine::IProductAnalytics& service, IAnalytics& analytics)
      : _events(events), _service(service), _analytics(analytics) {}

  void Initialize() override {
    _focus = _events.OnApplicationFocus.Subscribe([this](bool) { FollowSession(); });
    _pause = _events.OnApplicationPause.Subscribe([this](bool) { FollowSession(); });
  }
  void Dispose() override {
    _focus.Unsubscribe();
    _pause.Unsubscribe();
  }
  void OnAmplitudeInitialized() override { Update(); }

 private:
  void FollowSession() {
    if (_lastSessionId != 0) Update();
  }
  void Update() {
    const int64_t sessionId = _service.SessionId();
    if (std::exchange(_lastSessionId, sessionId) != sessionId) _analytics.AddUserProperty("session number", 1);
  }

  IApplicationEventsProvider& _events;
  engine::IProductAnalytics& _service;
  IAnalytics& _analytics;
  Subscription _focus, _pause;
  int64_t _lastSessionId = 0;  // 0 until there was one
};

}  // namespace game
