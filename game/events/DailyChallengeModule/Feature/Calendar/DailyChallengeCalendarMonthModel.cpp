#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarMonthModel.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

Asset<engine::Sprite> DailyChallengeCalendarMonthModel::Image() const {
  const Asset<engine::Sprite>& own = loaderModel->CalendarSprite();
  return loaderModel->IsLoaded() && !own ? shippedImage : own;
}

const DailyChallengeCalendarDayModel* DailyChallengeCalendarMonthModel::GetDay(const Date& date) const {
  return Find(days, date, &DailyChallengeCalendarDayModel::date);
}

}  // namespace game
