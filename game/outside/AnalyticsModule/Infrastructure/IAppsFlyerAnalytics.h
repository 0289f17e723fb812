#pragma once

#include <map>
#include <string>

#include "engine/platform/IPurchases.h"

namespace game {

enum class AppsFlyerPurchaseStatus { Initiated = 0, Completed = 1, Cancelled = 2, Failed = 3 };

// Sends marketing events to the attribution service, once that is allowed.
class IAppsFlyerAnalytics {
 public:
  using Parameters = std::map<std::string, std::string>;

  virtual ~IAppsFlyerAnalytics() = default;
  // Until it is enabled every event is dropped.
  virtual void SetTrackingEnabled(bool enabled) = 0;
  virtual void SendEvent(const std::string& eventName, const Parameters& parameters = {}) = 0;
  virtual void PurchaseStatusEvent(const engine::StoreProduct& product, AppsFlyerPurchaseStatus status,
                                   const std::string& contentType) = 0;
  virtual void SetUserId(const std::string& userId) = 0;
  // The revenue of an ad, in US dollars.
  virtual void LogAdRevenue(const std::string& monetizationNetwork, double revenue,
                            const Parameters& additionalParameters) = 0;
};

}  // namespace game
