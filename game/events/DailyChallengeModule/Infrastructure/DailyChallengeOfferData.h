#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/base/Helpers/Infrastructure/Date.h"

// What the profile keeps of the daily challenge: the days that were won, and which phrase belongs to which day.
namespace game {

// A month in which a day was won.
struct DailyChallengeMonthProgressData {
  bool IsDayCompleted(int day) const;
  int CompletedDaysCount() const;
  // The last missing day completes the month.
  void AddDay(int day);
  void RemoveDay(int day);

  int year = 0;
  int month = 0;
  bool isCompleted = false;
  std::vector<int> completedDays = {};  // in the order in which they were won; empty once the month is completed

  template <class Fields>
  void Describe(Fields& fields) {
    fields("year", year)("month", month)("isCompleted", isCompleted)("completedDays", completedDays);
  }
};

// The phrase that a day has, by its place in the daily levels of the language, counted from 0.
struct DailyChallengeReservedLevel {
  Date date;
  int levelIndex = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("year", date.year)("month", date.month)("day", date.day)("levelIndex", levelIndex);
  }
};

// How far the levels of one language are given out.
struct DailyChallengeProgressData {
  // That of the day's oldest reservation: a day begun again has several, and keeps its phrase.
  std::optional<int> GetReservedLevelIndex(const Date& date) const;
  // Where there are too many, the oldest day loses its own.
  void AddReservedLevel(const DailyChallengeReservedLevel& level, size_t maxReservedLevels);
  void RemoveReservedLevel(const Date& date);
  void RemoveReservationForLevelIndex(int levelIndex);

  int maxReservedLevelIndex = -1;                           // the highest that any day ever had
  int lastReservedLevelIndex = -1;                          // the latest
  std::vector<DailyChallengeReservedLevel> reservedLevels;  // oldest first

  template <class Fields>
  void Describe(Fields& fields) {
    fields("maxReservedLevelIndex", maxReservedLevelIndex)("lastReservedLevelIndex", lastReservedLevelIndex);
    fields("reservedLevels", reservedLevels);
  }
};

struct DailyChallengeProgressByLanguage {
  std::string languageCode;
  DailyChallengeProgressData progress;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("languageCode", languageCode)("progress", progress);
  }
};

struct DailyChallengeOfferData {
  // A new one where the month or the language has none yet.
  DailyChallengeMonthProgressData GetMonth(int year, int month) const;
  DailyChallengeProgressData GetProgress(const std::string& languageCode) const;
  void SetMonth(DailyChallengeMonthProgressData changed);
  void SetProgress(const std::string& languageCode, DailyChallengeProgressData changed);

  int totalLevelsCompleted = 0;
  int totalLevelsAttempts = 0;
  std::vector<DailyChallengeMonthProgressData> months;
  std::vector<DailyChallengeProgressByLanguage> progressByLanguages;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("totalLevelsCompleted", totalLevelsCompleted)("totalLevelsAttempts", totalLevelsAttempts);
    fields("months", months)("progressByLanguages", progressByLanguages);
  }
};

}  // namespace game
