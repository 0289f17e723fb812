#include "game/events/DailyMissionOfferModule/Feature/DailyGoalPanelViews.h"

namespace game {

void BaseDailyGoalPanelView::SetInitialProgressState(int currentValue, int maxValue) {
  progressText->SetText(FormatProgressText(currentValue, maxValue));
}

std::string BaseDailyGoalPanelView::FormatProgressText(int currentValue, int maxValue) const {
  return fmt::format("{}/{}", Shown(currentValue), Shown(maxValue));
}

void MinimalDailyGoalPanelView::Bind(Fields& fields) {
  BaseDailyGoalPanelView::Bind(fields);
  fields("checkmark", checkmark);
}

void MinimalDailyGoalPanelView::SetInitialProgressState(int currentValue, int maxValue) {
  if (_counting) _counting->Kill();
  SetCompleted(false);
  BaseDailyGoalPanelView::SetInitialProgressState(currentValue, maxValue);
}

std::string MinimalDailyGoalPanelView::FormatProgressText(int currentValue, int maxValue) const {
  return fmt::format("<style=af>{}</style>/{}", Shown(currentValue), Shown(maxValue));
}

void MinimalDailyGoalPanelView::SetCompleted(bool isCompleted) {
  progressText->Owner().SetActive(!isCompleted);
  checkmark->SetActive(isCompleted);
}

void MinimalDailyGoalPanelView::UpdateProgressText(int currentValue, int targetValue, int maxValue, float seconds,
                                                   std::function<void(int)> onUpdate,
                                                   std::function<void()> onComplete) {
  if (_counting) _counting->Kill();
  const auto highest = std::make_shared<int>(currentValue);
  const auto show = [this, maxValue, highest, onUpdate = std::move(onUpdate)](int value) {
    progressText->SetText(FormatProgressText(value, maxValue));
    if (value <= *highest) return;
    *highest = value;
    onUpdate(value);
  };
  const Ref<MinimalDailyGoalPanelView> self = this;
  engine::Property<int> number([self] { return bool(self); }, [highest] { return *highest; }, show);
  _counting = engine::Tween::FromTo(std::move(number), currentValue, targetValue, seconds);
  _counting->OnComplete(std::move(onComplete));
}

void DailyGoalPanelView::Bind(Fields& fields) {
  BaseDailyGoalPanelView::Bind(fields);
  fields("progressSlider", progressSlider)("overCompleteEffect", overCompleteEffect);
}

void DailyGoalPanelView::SetInitialProgressState(int currentValue, int maxValue) {
  BaseDailyGoalPanelView::SetInitialProgressState(currentValue, maxValue);
  progressSlider->SetMax(static_cast<float>(maxValue));
  progressSlider->SetValue(static_cast<float>(currentValue));
  overCompleteEffect->SetActive(Shown(currentValue) > Shown(maxValue));
}

}  // namespace game
