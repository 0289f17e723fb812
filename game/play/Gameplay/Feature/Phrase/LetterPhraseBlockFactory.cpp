#include "game/play/Gameplay/Feature/Phrase/LetterPhraseBlockFactory.h"

#include "engine/data/Culture.h"
#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"

namespace game {

void LetterPhraseBlockFactory::InitializePhraseBlock(LetterPhraseBlockView& view, const PhraseBlockModel& block,
                                                     const PhraseLineModel& line) {
  const PhraseLetterModel* const letter = line.specificPhraseBlocksModel.FindLetter(block);
  if (!letter) return;
  const AlphabetLetterModel& alphabetLetter = *letter->alphabetLetter;
  if (alphabetLetter.IsCiphered()) {
    const auto [code, cipherType] = *alphabetLetter.cipher;
    if (block.type == PhraseBlockType::Scratch)
      view.DisableCipher();
    else if (cipherType == CipherType::Numbers)
      view.SetCode(code);
    else
      view.SetCodeImage(_cipherImageProvider.Provide(cipherType, code));
  }
  view.SetLetter(alphabetLetter.cultureInfo->ToUpper(letter->letter));
  view.SetIdleLetterState(letter->state);
  if (const auto blocker = _blockerViewFactory.CreateBlocker(block, line.specificPhraseBlocksModel))
    view.SetBlockerView(blocker);
}

}  // namespace game
