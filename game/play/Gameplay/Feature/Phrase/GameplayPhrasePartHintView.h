#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Text.h"

namespace game {

// The banner with the hint to a part of the phrase.
class GameplayPhrasePartHintView final : public engine::Component {
 public:
  void Show(const std::string& text) {
    hintText->SetText(text);
    animator->SetBool("Show", true);
  }
  void Hide() { animator->SetBool("Show", false); }

  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Text> hintText;

  static inline const engine::ComponentClass<GameplayPhrasePartHintView> registered;
};

}  // namespace game
