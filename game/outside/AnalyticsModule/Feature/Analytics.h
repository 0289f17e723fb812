/*
 * Passes the game's analytics calls straight on to the engine's product analytics service. The
 * only state of its own is the debug flag, which decides at InitAmplitude between the two keys.
 */
#pragma once

#include "engine/platform/IProductAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

class Analytics final : public IAnalytics {
 public:
  explicit Analytics(engine::IProductAnalytics& service) : _service(service) {}

  // Also turns logging and session events on, which overrides an EnableLogging(false) made
  // earlier.
  void InitAmplitude(const std::string& prodApiKey, const std::string& devApiKey) override;
  void SetUserId(const std::string& userId) override { _service.SetUserId(userId); }
  void SetUserProperty(const std::string& name, const AnalyticsValue& value) override {
    _service.SetUserProperty(name, value);
  }
  // Call this before InitAmplitude, the only place that reads the flag. Later calls neither
  // restart the service nor change the test user property.
  void SetDebugStatus(bool isDebugStatus) override { _isDebug = isDebugStatus; }
  void AddUserProperty(const std::string& name, double amount) override { _service.AddToUserProperty(name, amount); }
  void SetOnce(const std::string& name, const std::string& value) override {
    _service.SetUserPropertyOnce(name, value);
  }
  void LogRevenue(const std::string& productId, int quantity, double price, const std::string& receipt,
                  const std::string& receiptSignature, const std::string& revenueType,
                  const AnalyticsParameters& eventProperties) override {
    _service.SendRevenue(productId, quantity, price, receipt, receiptSignature, revenueType, eventProperties);
  }
  void SendEvent(const std::string& eventName, const AnalyticsParameters& parameters) override {
    _service.SendEvent(eventName, parameters);
  }
  void SwitchToDevEnvironment(const std::string& devApiKey) override;
  void EnableLogging(bool isEnabled) override { _service.EnableLogging(isEnabled); }

 private:
  // Not owned; it must outlive this object.
  engine::IProductAnalytics& _service;
  // Without a call to SetDebugStatus, InitAmplitude takes the production key.
  bool _isDebug = false;
};

}  // namespace game
