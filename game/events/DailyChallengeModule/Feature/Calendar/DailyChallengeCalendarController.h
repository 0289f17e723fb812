#pragma once

#include "game/base/Core/Infrastructure/ReactiveProperty.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/CalendarImageLoaderProvider.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarConfig.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarMonthModel.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferDataService.h"

namespace game {

// What the calendar shows: a month, today and the chosen day. It outlives the popup.
class DailyChallengeCalendarController final {
 public:
  DailyChallengeCalendarController(IDailyChallengeOfferDataService& offerDataService, ITimeProviderSwitcher& clock,
                                   IL12& l12, CalendarImageLoaderProvider& imageLoaderProvider,
                                   Asset<DailyChallengeCalendarConfig>& config)
      : _offerDataService(offerDataService),
        _clock(clock),
        _l12(l12),
        _imageLoaderProvider(imageLoaderProvider),
        _config(config),
        _languageChanges(l12.OnChangeLanguage.Subscribe([this] { SetSelectedDayText(); })) {}

  // Only the controller sets them. The month is null until the challenge first opens.
  ReactiveProperty<std::shared_ptr<const DailyChallengeCalendarMonthModel>> Month;
  ReactiveProperty<Date> CurrentDay;
  ReactiveProperty<Date> SelectedDay;
  ReactiveProperty<std::string> SelectedDayText;

  // Goes to today, and chooses it.
  void InitializeWithCurrentDate();
  // Goes to today; the chosen day stays.
  void InitializeWithoutCurrentDay();
  // Looks anew at what is won.
  void RefreshMonth(int year, int month);

  // Not past the present month; there is always one before.
  bool HasNextMonth() const;
  bool HasPreviousMonth() const { return true; }
  void NextMonth();
  void PreviousMonth();

  void SelectDay(const Date& date);
  void SelectMonthWithSelectedDay();
  // Chooses the next day of the month that can be played or, behind the last one, the first. False where there is none.
  bool SelectNextActiveDayInMonth();

 private:
  using YearAndMonth = std::pair<int, int>;

  void SetSelectedDayText();
  bool IsShown(int year, int month) const;
  void ShowMonth(int year, int month);
  std::shared_ptr<const DailyChallengeCalendarMonthModel> MakeMonth(int year, int month) const;

  IDailyChallengeOfferDataService& _offerDataService;
  ITimeProviderSwitcher& _clock;
  IL12& _l12;
  CalendarImageLoaderProvider& _imageLoaderProvider;
  Asset<DailyChallengeCalendarConfig>& _config;
  std::map<YearAndMonth, std::shared_ptr<const DailyChallengeCalendarMonthModel>> _months;
  Subscription _languageChanges;
};

}  // namespace game
