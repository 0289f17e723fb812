/*
 * Starts the analytics service with the key for the current mode and marks test users by a
 * property.
 */
#include "game/outside/AnalyticsModule/Feature/Analytics.h"

namespace game {

static constexpr char kIsTestUser[] = "is test user";

void Analytics::InitAmplitude(const std::string& prodApiKey, const std::string& devApiKey) {
  _service.EnableLogging(true);
  _service.SetSessionEvents(true);
  if (_isDebug) {
    _service.Start(devApiKey);
    _service.SetUserProperty(kIsTestUser, true);
  } else {
    _service.SetUserProperty(kIsTestUser, false);
    _service.Start(prodApiKey);
  }
}

// Ends the running session before starting with the other key. _isDebug stays unchanged, so a
// later InitAmplitude still goes by the old flag.
void Analytics::SwitchToDevEnvironment(const std::string& devApiKey) {
  _service.EndSession();
  _service.Start(devApiKey);
  _service.SetUserProperty(kIsTestUser, true);
}

}  // namespace game
