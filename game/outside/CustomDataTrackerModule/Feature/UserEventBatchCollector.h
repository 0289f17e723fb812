/*
 * Queues events in a vector, with new ones added at the back and the oldest taken from the front.
 * Its size never exceeds kMostEvents.
 */
#pragma once

#include "game/outside/CustomDataTrackerModule/Infrastructure/IUserEventBatchCollector.h"

namespace game {

// Where nobody takes the events, the oldest go when there are too many.
class UserEventBatchCollector final : public IUserEventBatchCollector {
 public:
  static constexpr size_t kMostEvents = 1000;

  // Refers to the live queue, not a copy: adding, taking or removing events changes it and can
  // invalidate iterators into it.
  const std::vector<UserEvent>& EventBatch() const override { return _eventBatch; }
  std::vector<UserEvent> PeekEvents(int count) override;
  void AddEvent(UserEvent userEvent) override {
    // With 1000 events waiting, the first is erased before the new one is added, so 1000 remain.
    if (_eventBatch.size() == kMostEvents) _eventBatch.erase(_eventBatch.begin());
    _eventBatch.push_back(std::move(userEvent));
  }
  // Removes every waiting event of this name, not just the first.
  void RemoveEvent(const std::string& eventName) override {
    std::erase_if(_eventBatch, [&](const UserEvent& event) { return event.eventName == eventName; });
  }
  void ClearEvents() override { _eventBatch.clear(); }

 private:
  std::vector<UserEvent> _eventBatch;
};

}  // namespace game
