/*
 * Gives a level type its analytics name by using the enum's number as an index, so StoryEvent,
 * number 4, becomes "story".
 */
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

std::string ToAnalyticsValue(LevelType levelType) {
  // Must keep the order of the enumerators; a number past the end throws.
  static constexpr const char* values[] = {"common", "hard", "star", "daily challenge", "story", "holiday"};
  if (static_cast<size_t>(levelType) >= std::size(values)) throw std::out_of_range("LevelType");
  return values[static_cast<size_t>(levelType)];
}

}  // namespace game
