#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockLetterFactory.h"

namespace game {

void PhraseBlockLetterFactory::CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) {
  for (const PhraseLetterModel& letter : phraseConfig.phraseLetterModels)
    if (!blocks[letter.blockIndex])
      blocks[letter.blockIndex] =
          std::make_unique<LetterPhraseBlockModel>(letter.letter, PhraseBlockType::Letter, letter.index);
}

}  // namespace game
