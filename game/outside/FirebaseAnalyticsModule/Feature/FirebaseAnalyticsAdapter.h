/*
 * Declares the adapter that checks events and user properties before they reach the engine's
 * analytics service. Initialize has to finish with success before anything is sent.
 */
#pragma once

#include "engine/platform/IAppAnalytics.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"

namespace game {

class FirebaseAnalyticsAdapter final : public Object, public IFirebaseAnalyticsAdapter {
 public:
  explicit FirebaseAnalyticsAdapter(engine::IAppAnalytics& service) : _service(service) {}

  bool IsInitialized() const override { return _isInitialized; }
  Task<> Initialize(std::string userId) override;
  // Has no parameters to check; Send still checks the state and the name.
  void LogEvent(const std::string& name) override { Send(name, {}); }
  void LogEvent(const std::string& name, const std::string& paramName, const AnalyticsValue& paramValue) override;
  void LogEvent(const std::string& name, const std::vector<Parameter>& parameters) override;
  void SetUserProperty(const std::string& name, const std::string& property) override;

 private:
  bool CheckInitialized() const;
  void Send(const std::string& name, const std::vector<engine::IAppAnalytics::Parameter>& parameters);

  engine::IAppAnalytics& _service;
  // Set only by Initialize, after the user id was handed over, and not cleared again.
  bool _isInitialized = false;
};

}  // namespace game
