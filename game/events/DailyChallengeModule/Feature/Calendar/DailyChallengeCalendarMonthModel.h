#pragma once

#include "game/base/Helpers/Infrastructure/Date.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/CalendarMonthLoaderModel.h"

namespace game {

enum class DailyChallengeCalendarDayState {
  Active = 0,  // can be played: today, or an earlier day that is not won
  Locked = 1,  // still to come
  Completed = 2
};

struct DailyChallengeCalendarDayModel {
  Date date;
  DailyChallengeCalendarDayState state;
};

// A month as it was when it was made.
struct DailyChallengeCalendarMonthModel {
  // The month's own picture or, where it has none, the one that ships with the game. Nothing while it is loading.
  Asset<engine::Sprite> Image() const;
  bool HasImage() const { return static_cast<bool>(Image()); }
  // The whole picture is shown in place of the days.
  bool IsDaysGridInactive() const { return isCompleted && HasImage(); }
  // Null for a day of another month.
  const DailyChallengeCalendarDayModel* GetDay(const Date& date) const;

  int year;
  int month;
  bool isCompleted;
  std::vector<DailyChallengeCalendarDayModel> days;  // all, from the first on
  std::shared_ptr<CalendarMonthLoaderModel> loaderModel;
  Asset<engine::Sprite> shippedImage;
};

}  // namespace game
