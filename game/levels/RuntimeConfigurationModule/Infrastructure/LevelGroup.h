#pragma once

namespace game {

// The levels that have an index of their own.
enum class LevelGroup { Journey, DailyChallenge, StoryEvent, Star, HolidayStoryEvent };

}  // namespace game
