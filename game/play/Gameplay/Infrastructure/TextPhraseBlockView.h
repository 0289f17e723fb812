#pragma once

#include "engine/widgets/Text.h"
#include "game/play/Gameplay/Infrastructure/BasePhraseBlockView.h"

namespace game {

// A character of the phrase that is no letter.
class TextPhraseBlockView final : public BasePhraseBlockView {
 public:
  void SetText(std::string text) { blockText->SetText(std::move(text)); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Text> blockText;

  static inline const ComponentClass<TextPhraseBlockView> registered;
};

}  // namespace game
