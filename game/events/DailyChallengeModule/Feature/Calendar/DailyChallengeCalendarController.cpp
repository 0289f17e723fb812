#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarController.h"

#include <fmt/format.h>

namespace game {

using DayState = DailyChallengeCalendarDayState;

void DailyChallengeCalendarController::InitializeWithCurrentDate() {
  InitializeWithoutCurrentDay();
  SelectDay(CurrentDay.Value());
}

void DailyChallengeCalendarController::InitializeWithoutCurrentDay() {
  const Date today = ToDate(_clock.LocalNow());
  if (today != CurrentDay.Value()) _months.clear();  // other days are open now
  CurrentDay.SetValue(today);
  ShowMonth(today.year, today.month);
}

bool DailyChallengeCalendarController::IsShown(int year, int month) const {
  const auto& shown = Month.Value();
  return shown && shown->year == year && shown->month == month;
}

void DailyChallengeCalendarController::ShowMonth(int year, int month) {
  auto& model = _months[{year, month}];
  if (!model) model = MakeMonth(year, month);
  Month.SetValue(model);
}

std::shared_ptr<const DailyChallengeCalendarMonthModel> DailyChallengeCalendarController::MakeMonth(int year,
                                                                                                    int month) const {
  auto model = std::make_shared<DailyChallengeCalendarMonthModel>();
  model->year = year;
  model->month = month;
  model->isCompleted = _offerDataService.IsMonthCompleted(year, month);
  model->loaderModel = _imageLoaderProvider.GetOrCreateLoader(year, month);
  model->shippedImage = _config->GetMonthImage(year, month);
  for (int day = 1; day <= DaysInMonth(year, month); ++day) {
    const Date date{year, month, day};
    model->days.push_back({date, _offerDataService.IsDayCompleted(date) ? DayState::Completed
                                 : date > CurrentDay.Value()            ? DayState::Locked
                                                                        : DayState::Active});
  }
  return model;
}

void DailyChallengeCalendarController::RefreshMonth(int year, int month) {
  _months.erase({year, month});
  if (IsShown(year, month)) ShowMonth(year, month);
}

bool DailyChallengeCalendarController::HasNextMonth() const {
  const auto& shown = Month.Value();
  const Date& today = CurrentDay.Value();
  return YearAndMonth(shown->year, shown->month) < YearAndMonth(today.year, today.month);
}

void DailyChallengeCalendarController::NextMonth() {
  const auto shown = Month.Value();
  shown->month == 12 ? ShowMonth(shown->year + 1, 1) : ShowMonth(shown->year, shown->month + 1);
}

void DailyChallengeCalendarController::PreviousMonth() {
  const auto shown = Month.Value();
  shown->month == 1 ? ShowMonth(shown->year - 1, 12) : ShowMonth(shown->year, shown->month - 1);
}

void DailyChallengeCalendarController::SelectDay(const Date& date) {
  if (!IsShown(date.year, date.month)) ShowMonth(date.year, date.month);
  SelectedDay.SetValue(date);
  SetSelectedDayText();
}

void DailyChallengeCalendarController::SetSelectedDayText() {
  if (!Month.Value()) return;  // the challenge never opened
  const Date& day = SelectedDay.Value();
  SelectedDayText.SetValue(
      _l12[fmt::format("daily_challenge/calendar/day_info_{:02}-{:02}", day.month, day.day)].value_or(""));
}

void DailyChallengeCalendarController::SelectMonthWithSelectedDay() {
  const Date selected = SelectedDay.Value();
  ShowMonth(selected.year, selected.month);
}

bool DailyChallengeCalendarController::SelectNextActiveDayInMonth() {
  const int selected = SelectedDay.Value().day;
  const auto shown = Month.Value();
  const DailyChallengeCalendarDayModel* next = nullptr;
  for (const DailyChallengeCalendarDayModel& day : shown->days) {
    if (day.state != DayState::Active || day.date.day == selected) continue;
    if (day.date.day > selected) {
      next = &day;
      break;
    }
    if (!next) next = &day;
  }
  if (next) SelectDay(next->date);
  return next != nullptr;
}

}  // namespace game
