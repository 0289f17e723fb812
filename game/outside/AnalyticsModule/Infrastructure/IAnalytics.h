#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Sends events and user properties to the product analytics service. Nothing is reported back, and nothing fails.
class IAnalytics {
 public:
  virtual ~IAnalytics() = default;
  virtual void InitAmplitude(const std::string& prodApiKey, const std::string& devApiKey) = 0;
  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SetUserProperty(const std::string& name, const AnalyticsValue& value) = 0;
  // Testers use the development key; set it before InitAmplitude.
  virtual void SetDebugStatus(bool isDebugStatus) = 0;
  virtual void AddUserProperty(const std::string& name, double amount) = 0;
  // Keeps the property's first value for ever.
  virtual void SetOnce(const std::string& name, const std::string& value) = 0;
  virtual void LogRevenue(const std::string& productId, int quantity, double price, const std::string& receipt,
                          const std::string& receiptSignature, const std::string& revenueType,
                          const AnalyticsParameters& eventProperties) = 0;
  virtual void SendEvent(const std::string& eventName, const AnalyticsParameters& parameters = {}) = 0;
  void SendEvent(const std::string& eventName, const std::string& parameterName, const AnalyticsValue& parameter) {
    SendEvent(eventName, {{parameterName, parameter}});
  }
  virtual void SwitchToDevEnvironment(const std::string& devApiKey) = 0;
  virtual void EnableLogging(bool isEnabled) = 0;
};

}  // namespace game
