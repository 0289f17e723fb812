#pragma once

#include "game/events/DailyChallengeModule/Feature/Screen/CalendarMonthView.h"
#include "game/play/TutorialModule/Infrastructure/TutorialItemViews.h"

// Copies of the calendar's parts, which its lesson shows on top of the shade.
namespace game {

struct DailyChallengeTutorialItemNames {
  static constexpr char CalendarHeaderTutorialItem[] = "CalendarHeaderTutorialItem";
  static constexpr char MonthCalendarTutorialItem[] = "MonthCalendarTutorialItem";
  static constexpr char CalendarDayCellTutorialItem[] = "CalendarDayCellTutorialItem";
  static constexpr char PlayDailyChallengeButtonTutorialItem[] = "PlayDailyChallengeButtonTutorialItem";
};

class CalendarDayCellTutorialItem final : public HighlightObjectTutorialItem {
 public:
  static inline const ComponentClass<CalendarDayCellTutorialItem> registered;

  void SetHighlightObjectActive(bool isActive) { highlightObject->SetActive(isActive); }
  void SetDay(int day) { calendarDayCellView->SetDay(day); }
  void ShowCurrentDay() {
    calendarDayCellView->SetState(DailyChallengeCalendarDayCellState::CurrentDay);
    calendarDayCellView->SetSelectState(DailyChallengeCalendarDayCellSelectState::SelectActiveDay);
  }
  void ShowActiveDay() {
    calendarDayCellView->SetState(DailyChallengeCalendarDayCellState::Active);
    calendarDayCellView->SetSelectState(DailyChallengeCalendarDayCellSelectState::SelectInactiveDay);
  }

  void Bind(Fields& fields) override;

 private:
  Ref<DailyChallengeCalendarDayCellView> calendarDayCellView;
  Ref<SceneObject> highlightObject;
};

class CalendarHeaderTutorialItem final : public HighlightObjectTutorialItem {
 public:
  static inline const ComponentClass<CalendarHeaderTutorialItem> registered;

  void SetMonthText(const std::string& month) { monthText->SetText(month); }
  void SetDayInfoText(const std::string& dayInfo) { dayInfoText->SetText(dayInfo); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Text> monthText, dayInfoText;
};

// A month on which three days open. It shows the rules, and not what the player has won.
class MonthCalendarTutorialItem final : public HighlightObjectTutorialItem {
 public:
  static inline const ComponentClass<MonthCalendarTutorialItem> registered;

  void Initialize(const Date& currentDay, Asset<engine::Sprite> monthSprite);
  // The square of the present day, counted from 0.
  int CurrentDayIndex() const { return _currentDayIndex; }
  Task<> PlayCompleteDayAnimation(CancellationToken token);
  void ResetShowCaseCells();
  engine::Vector2 GetTopPosition() const { return topPositionTransform->WorldPosition(); }

  void Bind(Fields& fields) override;

 private:
  std::vector<CalendarMonthView::Cell> ShowCaseCells() const;

  Ref<CalendarMonthView> monthView;
  Ref<engine::Rect> topPositionTransform;
  int _currentDayIndex = 0;
};

class PlayDailyChallengeButtonTutorialItem final : public InteractableTutorialItemView {
 public:
  static inline const ComponentClass<PlayDailyChallengeButtonTutorialItem> registered;

  engine::Vector2 GetTopPosition() const { return topPositionTransform->WorldPosition(); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Rect> topPositionTransform;
};

}  // namespace game
