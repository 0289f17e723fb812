/*
 * Lists the kinds of level and reads them from text by enumerator name.
 */
#pragma once

#include "game/base/Helpers/Infrastructure/EnumNames.h"

namespace game {

// ToAnalyticsValue uses these numbers as table indexes, so reorder both together.
enum class LevelType { Basic, Hard, Star, DailyChallenge, StoryEvent, HolidayStoryEvent };

inline LevelType ToLevelType(std::string_view text) { return FromName<LevelType>(text); }
inline bool IsValidLevelType(std::string_view text) { return IsNameOf<LevelType>(text); }

// How analytics calls the type.
std::string ToAnalyticsValue(LevelType levelType);

}  // namespace game
