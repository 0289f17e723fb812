#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Fields.h"
#include "engine/widgets/Text.h"
#include "game/events/Tournament/Infrastructure/TournamentRecords.h"

namespace game {

// What wins are worth in one range of the streak.
class StreakView final : public Component {
 public:
  void Bind(Fields& fields) override;

  void SetText(const std::string& text);

  Ref<engine::Animator> Animator;
  Ref<engine::Rect> Cup;

 private:
  std::vector<Ref<engine::Text>> StreakTexts;

  static inline const ComponentClass<StreakView> registered;
};

// The steps of the streak. That of the player's streak is lit.
class StreaksPanelView final : public Component {
 public:
  void Bind(Fields& fields) override { fields("streakViews", streakViews)("spacing", spacing); }

  void Initialize(const std::vector<StreakData>& streaksData);
  // Lights the player's step.
  Task<> ShowAsync(CancellationToken token);
  // Lights another step; it ends at once where that is lit, or the animations are forced.
  Task<> PlayStreakAnimationAsync(int streakIndex, CancellationToken token);
  // The cup on the lit step, on the screen.
  std::optional<engine::Vector2> CurrentCupPosition() const;

  void ForceAnimations();
  void ResetForcingAnimations() { _isAnimationForced = false; }

 private:
  bool HasActiveStreak() const { return _activeStreakIndex >= 0; }

  std::vector<Ref<StreakView>> streakViews;
  float spacing = 0;

  int _activeStreakIndex = -1;
  bool _isAnimationForced = false;
  CancellationTokenSource _change;  // lasts until somebody forces the animations

  static inline const ComponentClass<StreaksPanelView> registered;
};

}  // namespace game
