#pragma once

#include "engine/data/Unicode.h"
#include "game/play/Gameplay/Feature/Phrase/BasePhraseBlockFactory.h"
#include "game/play/Gameplay/Infrastructure/TextPhraseBlockView.h"

namespace game {

class TextPhraseBlockFactory final : public BasePhraseBlockFactory<TextPhraseBlockView> {
 public:
  TextPhraseBlockFactory(IGameObjectFactory& gameObjectFactory, const Asset<TextPhraseBlockView>& prefab)
      : BasePhraseBlockFactory(gameObjectFactory, prefab) {}

 protected:
  void InitializePhraseBlock(TextPhraseBlockView& view, const PhraseBlockModel& block,
                             const PhraseLineModel&) override {
    view.SetText(engine::ToUtf8({&block.text, 1}));
  }
};

}  // namespace game
