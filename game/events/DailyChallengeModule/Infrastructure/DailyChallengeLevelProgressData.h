#pragma once

#include "game/base/Helpers/Infrastructure/Date.h"
#include "game/levels/LevelsModule/Infrastructure/LevelProgressData.h"

namespace game {

// The one daily level in play, and the day that it belongs to. A day may be chosen before its level is built.
struct DailyChallengeLevelProgressData {
  bool IsLevelInProgress() const { return levelProgressData.IsLevelInProgress(); }

  Date date{-1, -1, -1};  // this one where no day is chosen
  int levelAttempts = 0;
  LevelProgressData levelProgressData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("year", date.year)("month", date.month)("day", date.day)("levelAttempts", levelAttempts);
    fields("levelProgressData", levelProgressData);
  }
};

}  // namespace game
