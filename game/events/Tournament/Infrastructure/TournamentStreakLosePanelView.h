#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"

namespace game {

// What wins are worth in one range of the streak that a lost level would end.
class TournamentStreakLosePanelView final : public Component {
 public:
  void Bind(Fields& fields) override;

  void SetMultiplayer(const std::string& text);
  // The player's streak is in this range, or has passed it.
  void ShowActiveStreakPanel() { animator->SetTrigger("ActiveLoseScreen"); }
  void ShowPassiveStreakPanel() { animator->SetTrigger("PassiveLoseScreen"); }

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> activeMultiplayerText, passiveMultiplayerText;

  static inline const ComponentClass<TournamentStreakLosePanelView> registered;
};

}  // namespace game
