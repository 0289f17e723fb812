/*
 * Wraps the attribution service behind a switch that starts off. What is sent before
 * SetTrackingEnabled(true) is dropped, not queued for later.
 */
#pragma once

#include "engine/platform/IAttribution.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"

namespace game {

class AppsFlyerAnalytics final : public IAppsFlyerAnalytics {
 public:
  explicit AppsFlyerAnalytics(engine::IAttribution& service) : _service(service) {}

  void SetTrackingEnabled(bool enabled) override { _trackEvents = enabled; }
  void SendEvent(const std::string& eventName, const Parameters& parameters) override;
  void PurchaseStatusEvent(const engine::StoreProduct& product, AppsFlyerPurchaseStatus status,
                           const std::string& contentType) override;
  // Passed on even while tracking is off, so the id can be set before the first event is allowed.
  void SetUserId(const std::string& userId) override { _service.SetUserId(userId); }
  void LogAdRevenue(const std::string& monetizationNetwork, double revenue,
                    const Parameters& additionalParameters) override;

 private:
  // Not owned; it must outlive this object.
  engine::IAttribution& _service;
  bool _trackEvents = false;
};

}  // namespace game
