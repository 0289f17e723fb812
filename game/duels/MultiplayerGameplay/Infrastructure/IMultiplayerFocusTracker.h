#pragma once

#include "engine/core/Event.h"

namespace game {

// Notices when the player stays away from a duel for too long.
class IMultiplayerFocusTracker {
 public:
  virtual ~IMultiplayerFocusTracker() = default;
  // When the player is back.
  Event<> FocusLostExceeded;

  virtual void BeginTracking() = 0;
  // An absence that falls in a pause doesn't count.
  virtual void PauseTracking() = 0;
  virtual void ResumeTracking() = 0;
  virtual void EndTracking() = 0;
  // As EndTracking, and ends a pause. The next duel begins anew.
  virtual void Dispose() = 0;
};

// Pauses that while an ad fills the screen.
class IMultiplayerAdFocusTrackerService {
 public:
  virtual ~IMultiplayerAdFocusTrackerService() = default;
  virtual void StartTracking() = 0;
  virtual void StopTracking() = 0;
};

}  // namespace game
