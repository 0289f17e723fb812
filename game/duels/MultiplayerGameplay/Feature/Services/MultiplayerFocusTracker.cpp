#include "game/duels/MultiplayerGameplay/Feature/Services/MultiplayerFocusTracker.h"

namespace game {

void MultiplayerFocusTracker::BeginTracking() {
  _focus = _application.OnApplicationFocus.Subscribe([this](bool hasFocus) { NoteFocus(hasFocus); });
}

void MultiplayerFocusTracker::EndTracking() {
  _focusLostTime.reset();
  _focus.Unsubscribe();
}

void MultiplayerFocusTracker::Dispose() {
  EndTracking();
  _isPaused = false;
}

void MultiplayerFocusTracker::NoteFocus(bool hasFocus) {
  if (_isPaused) return;
  const engine::UtcTime now = engine::Clock::UtcNow();
  if (!hasFocus) {
    _focusLostTime = now;
    return;
  }
  const auto lost = std::exchange(_focusLostTime, std::nullopt);
  if (lost && now - *lost >= std::chrono::seconds(_settings.FocusLostThreshold())) FocusLostExceeded.Raise();
}

void MultiplayerAdFocusTrackerService::StartTracking() {
  _beginning = _ads.AdWillShow.Subscribe([this] { _focusTracker.PauseTracking(); });
  _end = _ads.AdCompletedWithResult.Subscribe([this](bool) { _focusTracker.ResumeTracking(); });
}

void MultiplayerAdFocusTrackerService::StopTracking() {
  _beginning.Unsubscribe();
  _end.Unsubscribe();
}

}  // namespace game
