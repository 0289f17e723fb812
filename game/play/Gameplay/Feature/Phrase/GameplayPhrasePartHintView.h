#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"

namespace game {

// The banner with the hint to a part of the phrase.
class GameplayPhrasePartHintView final : public Component {
 public:
  void Show(const std::string& text) {
    hintText->SetText(text);
    animator->SetBool("Show", true);
  }
  void Hide() { animator->SetBool("Show", false); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> hintText;

  static inline const ComponentClass<GameplayPhrasePartHintView> registered;
};

}  // namespace game
