#include "game/outside/AnalyticsModule/Feature/AppsFlyerAnalytics.h"

#include "engine/data/Log.h"

namespace game {

void AppsFlyerAnalytics::SendEvent(const std::string& eventName, const Parameters& parameters) {
  if (!_trackEvents) return;
  _service.SendEvent(eventName, parameters);
  engine::Log::Info("AppsFlyerEventSent: {}{}", eventName, parameters.empty() ? "" : engine::Json::Write(parameters));
}

}  // namespace game
