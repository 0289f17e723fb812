#pragma once

#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarController.h"
#include "game/events/DailyChallengeModule/Feature/Screen/CalendarTutorialItems.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

class DailyChallengeCalendarPopupPresenter;

// Explains the calendar: today, the days before, the picture behind them, and the button that starts the first level.
class DailyChallengeCalendarTutorialPresenter final : public BaseTutorialPresenter {
 public:
  DailyChallengeCalendarTutorialPresenter(std::shared_ptr<TutorialServices> services,
                                          DailyChallengeCalendarController& calendar, IPopupFeedback& feedback)
      : BaseTutorialPresenter(std::move(services)), _calendar(calendar), _feedback(feedback) {}

  // Before it plays; the popup outlives it.
  void Initialize(DailyChallengeCalendarPopupPresenter& popup) { _popup = &popup; }
  game::TutorialType TutorialType() const override { return TutorialType::DailyChallengeOfferCalendar; }

 protected:
  std::vector<Step> GetTutorialSteps() override;
  std::vector<std::string> GetTutorialStepsNames() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> ShowFade(CancellationToken token);
  Task<> ShowCurrentDayInfo(CancellationToken token);
  Task<> ShowAnotherActiveDayInfo(CancellationToken token);
  Task<> ShowMonthImageOpenInfo(CancellationToken token);
  Task<> StartLevelInfo(CancellationToken token);
  void SetInfo(int step);
  // Keeps the day in sight: the text stands above those in the last weeks.
  void SetInfoForDay(int cellIndex, engine::Vector2 dayPosition);
  void PlayInfoSound();

  DailyChallengeCalendarController& _calendar;
  IPopupFeedback& _feedback;
  DailyChallengeCalendarPopupPresenter* _popup = nullptr;

  Ref<IHighlightObjectTutorialItem> _fade;
  Ref<MonthCalendarTutorialItem> _month;
  Ref<CalendarHeaderTutorialItem> _header;
  Ref<CalendarDayCellTutorialItem> _currentDay;
  Ref<CalendarDayCellTutorialItem> _previousDay;  // null on the first of a month
  Ref<IDirectionalInfoTextTutorialItem> _info;
  Ref<PlayDailyChallengeButtonTutorialItem> _playButton;
};

}  // namespace game
