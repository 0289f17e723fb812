#pragma once

#include "engine/core/Time.h"
#include "engine/platform/IProductAnalytics.h"

namespace engine {

// Writes down what would be collected.
class ProductAnalyticsStandIn final : public StandIn, public IProductAnalytics {
 public:
  ProductAnalyticsStandIn() : StandIn("ProductAnalytics") {}

  void EnableLogging(bool enabled) override { Record("EnableLogging", "enabled", enabled); }
  void SetSessionEvents(bool enabled) override { Record("SetSessionEvents", "enabled", enabled); }
  void Start(const std::string&) override {
    Record("Start");
    _sessionId = Clock::UtcNow().time_since_epoch() / std::chrono::milliseconds(1);
  }
  void EndSession() override { Record("EndSession"); }
  int64_t SessionId() const override { return Scripted("SessionId", _sessionId); }

  void SetUserId(const std::string& userId) override { Record("SetUserId", "userId", userId); }
  void SetUserProperty(const std::string& name, const ServiceValue& value) override {
    Record("SetUserProperty", "name", name, "value", value);
  }
  void AddToUserProperty(const std::string& name, double amount) override {
    Record("AddToUserProperty", "name", name, "amount", amount);
  }
  void SetUserPropertyOnce(const std::string& name, const std::string& value) override {
    Record("SetUserPropertyOnce", "name", name, "value", value);
  }
  void SendEvent(const std::string& name, const ServiceValues& parameters) override {
    Record("SendEvent", "name", name, "parameters", parameters);
  }
  void SendRevenue(const std::string& productId, int quantity, double price, const std::string&, const std::string&,
                   const std::string& revenueType, const ServiceValues& parameters) override {
    Record("SendRevenue", "product", productId, "quantity", quantity, "price", price, "type", revenueType, "parameters",
           parameters);
  }

 private:
  int64_t _sessionId = -1;
};

}  // namespace engine
