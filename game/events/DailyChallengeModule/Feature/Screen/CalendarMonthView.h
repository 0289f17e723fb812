#pragma once

#include "engine/widgets/Image.h"
#include "game/base/Helpers/Infrastructure/Date.h"
#include "game/events/DailyChallengeModule/Feature/Screen/DailyChallengeCalendarDayCellView.h"

namespace game {

// Six weeks of paper, from Sunday to Saturday, on the picture of a month.
class CalendarMonthView final : public Component {
 public:
  using Cell = Ref<DailyChallengeCalendarDayCellView>;
  static inline const ComponentClass<CalendarMonthView> registered;

  // The square of the first day, counted from 0.
  static int FirstCellIndex(int year, int month) { return WeekdayOf({year, month, 1}); }
  // Gives the days their squares, which it returns in order; all others show `outside`.
  std::vector<Cell> SetMonth(int year, int month, DailyChallengeCalendarDayCellState outside);
  // Nothing takes the picture away.
  void SetMonthImage(Asset<engine::Sprite> sprite) { monthImage->SetSprite(std::move(sprite)); }
  const std::vector<Cell>& DayCells() const { return dayCells; }

  void Bind(Fields& fields) override;

 private:
  std::vector<Cell> dayCells;
  Ref<engine::Image> monthImage;
};

}  // namespace game
