#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"

namespace game {

// A bubble with a text that an animation shows and hides.
class BasicHintView : public Component {
 public:
  void SetHintText(const std::string& hint) { hintText->SetText(hint); }
  virtual void ShowHint() { hintAnimator->SetBool("Show", true); }
  virtual void HideHint() { hintAnimator->SetBool("Show", false); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Text> hintText;
  Ref<engine::Animator> hintAnimator;

  static inline const ComponentClass<BasicHintView> registered;
};

}  // namespace game
