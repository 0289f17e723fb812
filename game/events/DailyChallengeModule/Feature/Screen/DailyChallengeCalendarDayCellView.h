#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

enum class DailyChallengeCalendarDayCellState {
  Completed = 0,         // a hole, through which the picture shows
  CompletedNoImage = 1,  // won, but there is no picture yet
  NotMonthDay = 2,       // paper before the first day or behind the last one
  Active = 3,
  Locked = 4,
  CurrentDay = 5,
  CompletedNotMonthDay = 6  // the paper is gone
};
enum class DailyChallengeCalendarDayCellSelectState {
  None = 0,
  SelectActiveDay = 1,   // a sheet that covers the square, and flies off when the day opens
  SelectInactiveDay = 2  // a frame
};

// A square of the calendar.
class DailyChallengeCalendarDayCellView final : public Component {
 public:
  using State = DailyChallengeCalendarDayCellState;
  using SelectState = DailyChallengeCalendarDayCellSelectState;
  static inline const ComponentClass<DailyChallengeCalendarDayCellView> registered;

  // The player taps it.
  Event<> CellSelected;

  State GetState() const { return _state; }
  void SetState(State state);
  void SetSelectState(SelectState state);
  void SetDay(int day);
  void SetIdleAnimation();
  // These end with their animation.
  Task<> PlayCompleteDayAnimationAsync(CancellationToken token);
  Task<> PlayHideNotMonthDayAnimationAsync(CancellationToken token);

  void Bind(Fields& fields) override;
  void OnCreate() override;

 private:
  // What shows the square in one of its states.
  template <class T>
  struct StateObject {
    T state{};
    Ref<SceneObject> object;

    void Bind(Fields& fields) { fields("state", state)("object", object); }
  };

  State _state = State::NotMonthDay;
  std::vector<StateObject<State>> cellStates;
  std::vector<StateObject<SelectState>> cellSelectStates;
  std::vector<Ref<engine::Text>> dayTexts;
  Ref<engine::Animator> openDayAnimator, notMonthDayAnimator;
  Ref<engine::Button> selectButton;
  Subscription _taps;
};

}  // namespace game
