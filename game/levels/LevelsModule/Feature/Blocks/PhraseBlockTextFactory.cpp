#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockTextFactory.h"

namespace game {

void PhraseBlockTextFactory::CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) {
  size_t place = 0;
  for (const std::u16string& line : phraseConfig.lines) {
    for (const char16_t character : line) {
      if (!_alphabetStorage.IsLetterInAlphabet(phraseConfig.languageCode, character))
        blocks[place] = std::make_unique<PhraseBlockModel>(character, PhraseBlockType::Text);
      ++place;
    }
  }
}

}  // namespace game
