#pragma once

#include "game/levels/EncryptionModule/Infrastructure/ICipherImageProvider.h"
#include "game/play/Gameplay/Feature/Phrase/BasePhraseBlockFactory.h"
#include "game/play/Gameplay/Feature/Phrase/IBlockerViewFactory.h"
#include "game/play/Gameplay/Infrastructure/LetterPhraseBlockView.h"

namespace game {

class LetterPhraseBlockFactory final : public BasePhraseBlockFactory<LetterPhraseBlockView> {
 public:
  LetterPhraseBlockFactory(IGameObjectFactory& gameObjectFactory, const Asset<LetterPhraseBlockView>& prefab,
                           ICipherImageProvider& cipherImageProvider, IBlockerViewFactory& blockerViewFactory)
      : BasePhraseBlockFactory(gameObjectFactory, prefab),
        _cipherImageProvider(cipherImageProvider),
        _blockerViewFactory(blockerViewFactory) {}

 protected:
  void InitializePhraseBlock(LetterPhraseBlockView& view, const PhraseBlockModel& block,
                             const PhraseLineModel& line) override;

 private:
  ICipherImageProvider& _cipherImageProvider;
  IBlockerViewFactory& _blockerViewFactory;
};

}  // namespace game
