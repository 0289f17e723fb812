#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockPictureFactory.h"

namespace game {

void PhraseBlockPictureFactory::CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) {
  if (!phraseConfig.pictureModel) return;
  for (const PhraseLetterModel* const letter : phraseConfig.pictureModel->letters)
    blocks[letter->blockIndex] =
        std::make_unique<LetterPhraseBlockModel>(letter->letter, PhraseBlockType::Letter, letter->index);
}

}  // namespace game
