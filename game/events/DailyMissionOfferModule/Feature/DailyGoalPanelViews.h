#pragma once

#include "engine/animation/Tween.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Text.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/DailyGoals.h"

namespace game {

// Shows how far one goal has come; time in whole minutes.
class BaseDailyGoalPanelView : public Component {
 public:
  DailyGoalType GoalType() const { return goalType; }
  // Without animation.
  virtual void SetInitialProgressState(int currentValue, int maxValue);

  void Bind(Fields& fields) override { fields("goalType", goalType)("progressText", progressText); }

 protected:
  // The value as players see it.
  int Shown(int value) const { return goalType == DailyGoalType::PlayAnyGameTime ? value / 60 : value; }
  virtual std::string FormatProgressText(int currentValue, int maxValue) const;
  Ref<engine::Text> progressText;

 private:
  DailyGoalType goalType = DailyGoalType::CompleteAnyLevels;
};

// Two numbers, or a check mark once the goal is reached.
class MinimalDailyGoalPanelView final : public BaseDailyGoalPanelView {
 public:
  void SetInitialProgressState(int currentValue, int maxValue) override;
  void SetCompletedState() { SetCompleted(true); }
  // Counts up to a value. Whatever higher number is seen on the way is told; a fast count leaves some out.
  void UpdateProgressText(int currentValue, int targetValue, int maxValue, float seconds,
                          std::function<void(int)> onUpdate, std::function<void()> onComplete);

  void Bind(Fields& fields) override;

 protected:
  std::string FormatProgressText(int currentValue, int maxValue) const override;

 private:
  void SetCompleted(bool isCompleted);

  Ref<SceneObject> checkmark;
  std::optional<engine::Tween> _counting;

  static inline const ComponentClass<MinimalDailyGoalPanelView> registered;
};

// The goal in words, with a bar.
class DailyGoalPanelView final : public BaseDailyGoalPanelView {
 public:
  void SetInitialProgressState(int currentValue, int maxValue) override;

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Slider> progressSlider;
  Ref<SceneObject> overCompleteEffect;  // more was done than asked for

  static inline const ComponentClass<DailyGoalPanelView> registered;
};

}  // namespace game
