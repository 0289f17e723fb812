#pragma once

#include <optional>
#include <string>

namespace game {

// Something new on the journey.
struct JourneyProgression {
  std::string id;
  int openFromLevel = 0;
  bool isReward = false;
};

// Chooses what is announced to the player.
class IUpcomingFeaturesNotificationProgressionHandler {
 public:
  virtual ~IUpcomingFeaturesNotificationProgressionHandler() = default;
  virtual bool IsFeatureActive() const = 0;
  // The next new thing, if it is near enough.
  virtual std::optional<JourneyProgression> GetSubsequentFeatureData(bool isLevelChanged) const = 0;
};

}  // namespace game
