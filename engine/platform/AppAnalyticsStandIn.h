/*
 * Stands in for an analytics service by recording what it is given and answering questions with
 * fixed texts. Nothing is kept in the class itself, so switching collection off does not stop
 * later events from being recorded.
 */
#pragma once

#include "engine/platform/IAppAnalytics.h"

namespace engine {

// Writes down what would be collected.
class AppAnalyticsStandIn final : public StandIn, public IAppAnalytics {
 public:
  AppAnalyticsStandIn() : StandIn("AppAnalytics") {}

  // The type is named because the literal alone would be a character pointer, not the string that
  // the task returns.
  Task<std::string> CheckDependencies() override { return Answer<std::string>("CheckDependencies", "Available"); }
  void GrantAnalyticsStorage() override { Record("GrantAnalyticsStorage"); }
  void SetCollectionEnabled(bool enabled) override { Record("SetCollectionEnabled", "enabled", enabled); }
  Task<std::string> GetInstanceId() override { return Answer<std::string>("GetInstanceId", "this-installation"); }
  void SetUserId(const std::string& userId) override { Record("SetUserId", "userId", userId); }
  void SetUserProperty(const std::string& name, const std::string& value) override {
    Record("SetUserProperty", "name", name, "value", value);
  }
  void SendEvent(const std::string& name, const std::vector<Parameter>& parameters) override {
    Record("SendEvent", "name", name, "parameters", parameters);
  }
};

}  // namespace engine
