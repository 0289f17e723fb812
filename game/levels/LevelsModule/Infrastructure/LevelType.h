#pragma once

#include "game/levels/LevelsModule/Infrastructure/EnumNames.h"

namespace game {

enum class LevelType { Basic, Hard, Star, DailyChallenge, StoryEvent, HolidayStoryEvent };

template <>
struct EnumNames<LevelType> {
  static constexpr std::string_view type = "LevelType";
  static constexpr std::array<std::string_view, 6> values = {"Basic",          "Hard",       "Star",
                                                             "DailyChallenge", "StoryEvent", "HolidayStoryEvent"};
};

inline LevelType ToLevelType(std::string_view text) { return FromName<LevelType>(text); }
inline bool IsValidLevelType(std::string_view text) { return IsNameOf<LevelType>(text); }

// How analytics calls the type.
std::string ToAnalyticsValue(LevelType levelType);

}  // namespace game
