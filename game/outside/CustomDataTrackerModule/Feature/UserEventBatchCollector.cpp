/*
 * Takes events out of the front of the queue, so that the oldest leave first.
 */
#include "game/outside/CustomDataTrackerModule/Feature/UserEventBatchCollector.h"

namespace game {

std::vector<UserEvent> UserEventBatchCollector::PeekEvents(int count) {
  // The clamp keeps the iterator within the vector: with 3 events waiting, a count of 5 takes 3
  // and a count of -1 takes none.
  const auto end = _eventBatch.begin() + std::clamp<std::ptrdiff_t>(count, 0, std::ssize(_eventBatch));
  std::vector<UserEvent> taken(std::make_move_iterator(_eventBatch.begin()), std::make_move_iterator(end));
  // Comes after the move, as it removes the emptied elements and makes the end iterator invalid.
  _eventBatch.erase(_eventBatch.begin(), end);
  return taken;
}

}  // namespace game
