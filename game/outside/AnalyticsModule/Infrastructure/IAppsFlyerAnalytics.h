#pragma once

#include <map>
#include <string>

namespace game {

// Sends marketing events to the attribution service, once that is allowed.
class IAppsFlyerAnalytics {
 public:
  using Parameters = std::map<std::string, std::string>;

  virtual ~IAppsFlyerAnalytics() = default;
  // Until it is enabled every event is dropped.
  virtual void SetTrackingEnabled(bool enabled) = 0;
  virtual void SendEvent(const std::string& eventName, const Parameters& parameters = {}) = 0;
  virtual void SetUserId(const std::string& userId) = 0;
};

}  // namespace game
