#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneObject.h"

namespace game {

// The frame around the letters that a hint belongs to. It lies behind them.
class PhrasePartHintView final : public Component {
 public:
  void SetSelected(bool isSelected) { animator->SetBool("Selected", isSelected); }
  // From the middle of the first letter to that of the last one.
  void SetSize(float width);
  engine::Vector2 GetSize() const { return rootElementTransform->Size(); }
  // It opens at a corner and dissolves. A cancellation leaves it as it is.
  Task<> PlayHideAnimationAsync(CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Task<> DissolveAsync(CancellationToken token);
  Task<> FinishAsync(CancellationToken token);

  Ref<engine::Animator> animator;
  float borderSize = 20;  // how much wider the inner elements are
  Ref<engine::Rect> rootElementTransform;
  std::vector<Ref<engine::Rect>> innerElementTransforms;
  std::vector<Ref<engine::Rect>> dissolveElementTransforms;
  float animationDuration = 1.75f;
  float dissolvingCornerAnimationDuration = 0.15f;

  static inline const ComponentClass<PhrasePartHintView> registered;
};

}  // namespace game
