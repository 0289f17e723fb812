#include "game/events/DailyChallengeModule/Feature/Screen/DailyChallengeCalendarDayCellView.h"

#include "engine/templates/Fields.h"

namespace game {

void DailyChallengeCalendarDayCellView::Bind(Fields& fields) {
  fields("cellStates", cellStates)("cellSelectStates", cellSelectStates)("dayTexts", dayTexts);
  fields("openDayAnimator", openDayAnimator)("notMonthDayAnimator", notMonthDayAnimator)("selectButton", selectButton);
}

void DailyChallengeCalendarDayCellView::OnCreate() {
  _taps = selectButton->Clicked.Subscribe([this] { CellSelected.Raise(); });
}

void DailyChallengeCalendarDayCellView::SetState(State state) {
  _state = state;
  for (const auto& shown : cellStates) shown.object->SetActive(shown.state == state);
}

void DailyChallengeCalendarDayCellView::SetSelectState(SelectState state) {
  for (const auto& shown : cellSelectStates) shown.object->SetActive(shown.state == state);
}

void DailyChallengeCalendarDayCellView::SetDay(int day) {
  for (const auto& text : dayTexts) text->SetText(std::to_string(day));
}

void DailyChallengeCalendarDayCellView::SetIdleAnimation() {
  openDayAnimator->SetTrigger("Idle");
  notMonthDayAnimator->SetTrigger("Idle");
}

Task<> DailyChallengeCalendarDayCellView::PlayCompleteDayAnimationAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(openDayAnimator, "DayOpening", std::move(token));
}
Task<> DailyChallengeCalendarDayCellView::PlayHideNotMonthDayAnimationAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(notMonthDayAnimator, "Transition", std::move(token));
}

}  // namespace game
