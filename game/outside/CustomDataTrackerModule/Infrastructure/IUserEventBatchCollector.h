#pragma once

#include <vector>

#include "game/outside/CustomDataTrackerModule/Infrastructure/UserEvent.h"

namespace game {

// Holds the events that wait to be posted, in their order.
class IUserEventBatchCollector {
 public:
  virtual ~IUserEventBatchCollector() = default;
  virtual const std::vector<UserEvent>& EventBatch() const = 0;
  // Takes up to this many events out of the queue.
  virtual std::vector<UserEvent> PeekEvents(int count) = 0;
  virtual void AddEvent(UserEvent userEvent) = 0;
  virtual void RemoveEvent(const std::string& eventName) = 0;
  virtual void ClearEvents() = 0;
};

}  // namespace game
