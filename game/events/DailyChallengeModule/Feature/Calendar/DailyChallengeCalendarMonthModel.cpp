#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarMonthModel.h"

namespace game {

Asset<engine::Sprite> DailyChallengeCalendarMonthModel::Image() const {
  const Asset<engine::Sprite>& own = loaderModel->CalendarSprite();
  return loaderModel->IsLoaded() && !own ? shippedImage : own;
}

const DailyChallengeCalendarDayModel* DailyChallengeCalendarMonthModel::GetDay(const Date& date) const {
  const auto day = std::ranges::find(days, date, &DailyChallengeCalendarDayModel::date);
  return day == days.end() ? nullptr : &*day;
}

}  // namespace game
