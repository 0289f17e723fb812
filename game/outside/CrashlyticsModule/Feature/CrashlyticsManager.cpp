/*
 * Stands between the game and the crash report service. Initialize opens the way once the
 * dependencies are "Available"; until then keys, lines and exceptions are dropped with a warning.
 * Another status leaves the manager closed, and Initialize may be called again.
 */
#include "game/outside/CrashlyticsModule/Feature/CrashlyticsManager.h"

#include <fmt/ranges.h>

#include "engine/data/Log.h"

namespace game {

Task<> CrashlyticsManager::Initialize(std::string userId) {
  const std::string status = co_await _service.CheckDependencies();
  if (status == "Available") {
    _service.SetUserId(userId);
    _isInitialized = true;
  } else {
    Log::Warning("[Firebase.CrashlyticsManager] <color=red>Could not resolve all Firebase dependencies: {}", status);
  }
}

bool CrashlyticsManager::CheckInitialized() const {
  if (!_isInitialized)
    Log::Warning("[Firebase.CrashlyticsManager] <color=red>Crashlytics is not initialized. </color>");
  return _isInitialized;
}

void CrashlyticsManager::SetCustomKey(const std::string& key, const std::vector<std::string>& values) {
  // The values {"shop", "offers"} become "shop/offers".
  if (CheckInitialized()) _service.SetKey(key, fmt::format("{}", fmt::join(values, "/")));
}
void CrashlyticsManager::SendLog(const std::string& message) {
  if (CheckInitialized()) _service.AddLine(message);
}
void CrashlyticsManager::SendException(const std::exception& exception) {
  if (CheckInitialized()) _service.SendException(exception);
}

}  // namespace game
