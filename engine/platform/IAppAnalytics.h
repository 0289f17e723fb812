#pragma once

#include "engine/platform/StandIn.h"

namespace engine {

// Collects the milestones that marketing looks at.
class IAppAnalytics {
 public:
  struct Parameter {
    std::string name;
    ServiceValue value;

    template <class Fields>
    void Describe(Fields& fields) {
      fields("name", name)("value", value);
    }
  };

  virtual ~IAppAnalytics() = default;
  // Repairs what the service needs on this device; "Available" when it can be used.
  virtual Task<std::string> CheckDependencies() = 0;
  // The player agrees to be recognised.
  virtual void GrantAnalyticsStorage() = 0;
  virtual void SetCollectionEnabled(bool enabled) = 0;
  // The service's own id of this installation.
  virtual Task<std::string> GetInstanceId() = 0;
  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;
  virtual void SendEvent(const std::string& name, const std::vector<Parameter>& parameters) = 0;
};

}  // namespace engine
