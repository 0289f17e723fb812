#include "game/start/SplashModule/Feature/SegmentAnalytics.h"

#include "engine/device/Device.h"
#include "game/start/SplashModule/Feature/LoadingTime.h"
#include "game/start/SplashModule/Feature/SplashModuleConstants.h"

namespace game {

void SegmentAnalytics::SendSegmentChangedEvent(const std::string& previousSegment, const std::string& newSegment) {
  _analytics.SetUserProperty(AppEventConstants::UserSegment, newSegment);
  _analytics.SendEvent(AppEventConstants::UserSegmentSet,
                       {{AppEventPropertiesConstants::PreviousSegment, previousSegment},
                        {AppEventPropertiesConstants::NewSegment, newSegment},
                        {AppEventPropertiesConstants::ClientVersion, engine::Device::Info().appVersion},
                        {AppEventPropertiesConstants::LoadingTime, LoadingTime()}});
}

}  // namespace game
