#pragma once

#include "engine/animation/Animator.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterType.h"

// How boosters look. One template of each kind serves all; which booster it is comes with the picture.
namespace game {

// A booster on the table of the duel.
class PassiveBoosterView final : public Component {
 public:
  void SetIcon(const Asset<engine::Sprite>& sprite);
  // It took effect: for the player, or for the opponent.
  void SetHighlightState(bool isPrimary) {
    animator->SetTrigger(isPrimary ? "PrimaryHighlight" : "SecondaryHighlight");
  }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Image> icon;

  static inline const ComponentClass<PassiveBoosterView> registered;
};

// A booster's card, while the player chooses.
class PreviewPassiveBoosterView final : public Component {
 public:
  void SetIcon(const Asset<engine::Sprite>& sprite);
  void UpdateSelectionState(bool isSelected) { animator->SetTrigger(isSelected ? "Increase" : "Normal"); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Image> icon;

  static inline const ComponentClass<PreviewPassiveBoosterView> registered;
};

}  // namespace game
