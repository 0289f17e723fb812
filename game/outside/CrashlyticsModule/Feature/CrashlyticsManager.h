/*
 * Guards the crash report service with one flag, which the sending methods check through
 * CheckInitialized.
 */
#pragma once

#include "engine/platform/ICrashReports.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

namespace game {

class CrashlyticsManager final : public Object, public ICrashlyticsManager {
 public:
  explicit CrashlyticsManager(engine::ICrashReports& service) : _service(service) {}

  // Gives no warning, so callers can use it to find out whether sending makes sense.
  bool IsInitialized() const override { return _isInitialized; }
  // The id is taken by value because it is still needed after the wait for the dependencies.
  Task<> Initialize(std::string userId) override;
  void SetCustomKey(const std::string& key, const std::vector<std::string>& values) override;
  void SendLog(const std::string& message) override;
  void SendException(const std::exception& exception) override;

 private:
  // Warns where the service can't be used yet.
  bool CheckInitialized() const;

  engine::ICrashReports& _service;
  bool _isInitialized = false;
};

}  // namespace game
