#pragma once

#include "game/base/Helpers/Infrastructure/Date.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"

namespace game {

// Keeps which days are won, and which level of the current language belongs to which day. Levels are named by their
// place among the daily ones, counted from 0.
class IDailyChallengeOfferDataService : public IOfferDataService {
 public:
  virtual bool IsMonthCompleted(int year, int month) const = 0;
  virtual bool IsDayCompleted(const Date& date) const = 0;
  virtual int GetCompletedDaysInMonth(int month, int year) const = 0;

  // The level of the day in play, or 0.
  virtual int GetActiveLevelIndex(const std::string& languageCode) const = 0;
  // The levels that a language still needs: from the lowest that a day holds, which may be none, to the highest that
  // any day ever had.
  virtual std::optional<int> GetMinReservedLevelIndex(const std::string& languageCode) const = 0;
  virtual int GetMaxReservedLevelIndex(const std::string& languageCode) const = 0;

  // False, and an error in the log, where the current language has no daily level at all. Ask before the player gives
  // anything for a day.
  virtual bool HasLevels() const = 0;
  // New levels come first, then the known ones in turn. A day that has a level keeps it. Fails where there is none.
  virtual void ReserveLevelForDay(const Date& day) = 0;
  // Gives the day in play the next level in place of its own.
  virtual void ReplaceActiveLevel() = 0;
  virtual void SetDayInProgress(const Date& day) = 0;
  // Nothing, or an empty id, where no daily level is in progress.
  virtual std::optional<Date> GetDayInProgress() const = 0;
  virtual std::string GetLevelIdInProgress() const = 0;
  // The day in play is won.
  virtual void CompleteActiveLevel() = 0;

  // For testers:
  virtual void CompleteMonth(int year, int month) = 0;
  virtual void ResetMonth(int year, int month) = 0;
  virtual void CompleteDay(const Date& date) = 0;
  virtual void ResetDay(const Date& date) = 0;
};

}  // namespace game
