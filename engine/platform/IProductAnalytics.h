#pragma once

#include "engine/platform/StandIn.h"

namespace engine {

// Collects what players do in the game.
class IProductAnalytics {
 public:
  virtual ~IProductAnalytics() = default;
  virtual void EnableLogging(bool enabled) = 0;
  // Whether sessions report their own beginning and end.
  virtual void SetSessionEvents(bool enabled) = 0;
  virtual void Start(const std::string& apiKey) = 0;
  virtual void EndSession() = 0;
  // Changes with each session; -1 before Start.
  virtual int64_t SessionId() const = 0;

  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SetUserProperty(const std::string& name, const ServiceValue& value) = 0;
  virtual void AddToUserProperty(const std::string& name, double amount) = 0;
  // Only the first value of a property is kept.
  virtual void SetUserPropertyOnce(const std::string& name, const std::string& value) = 0;
  virtual void SendEvent(const std::string& name, const ServiceValues& parameters) = 0;
  virtual void SendRevenue(const std::string& productId, int quantity, double price, const std::string& receipt,
                           const std::string& signature, const std::string& revenueType,
                           const ServiceValues& parameters) = 0;
};

}  // namespace engine
