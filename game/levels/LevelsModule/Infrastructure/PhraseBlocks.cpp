/*
 * Files the letter-bearing blocks of a line under their kind, finds the letter behind a block, and
 * records the solved sides of a locker. Add fills one list per call, chosen by the block's type,
 * and FindLetter searches all of the lists. The lists hold plain pointers, so the blocks and
 * letters must outlive them and stay in place.
 */
#include "game/levels/LevelsModule/Infrastructure/PhraseBlocks.h"

namespace game {

void LockerPhraseBlockModel::CompleteSide(LockerSideState side) {
  const auto none = static_cast<uint8_t>(LockerSideState::None);
  // Drops the None bit once a side is set: None with Left is 3 and becomes 2, and Right then makes
  // it 6. A leftover None bit would stop IsDoubleCompleted from matching targetSides, as that
  // compares for equality.
  currentState = static_cast<LockerSideState>(static_cast<uint8_t>(currentState | side) & ~none);
}

void SpecificPhraseBlocksModel::Add(LetterPhraseBlockModel& block, PhraseLetterModel& letter) {
  // The casts below are unchecked, so a block's type must agree with the class it was created as.
  switch (block.type) {
    case PhraseBlockType::SingleLocker:
      phraseBlocksSingleLockers.push_back({static_cast<LockerPhraseBlockModel*>(&block), &letter});
      break;
    case PhraseBlockType::DoubleLocker:
      phraseBlocksDoubleLockers.push_back({static_cast<LockerPhraseBlockModel*>(&block), &letter});
      break;
    case PhraseBlockType::Countdown:
      phraseBlocksCountdowns.push_back({static_cast<CountdownPhraseBlockModel*>(&block), &letter});
      break;
    case PhraseBlockType::Scratch:
      phraseBlocksScratches.push_back({static_cast<ScratchPhraseBlockModel*>(&block), &letter});
      break;
    default:
      phraseBlocksLetters.push_back({&block, &letter});
  }
}

PhraseLetterModel* SpecificPhraseBlocksModel::FindLetter(const PhraseBlockModel& block) const {
  PhraseLetterModel* found = nullptr;
  const auto search = [&block, &found](const auto& blocksOnLetters) {
    // Compares addresses, not contents, because two blocks may show the same character. If a block
    // is in several lists, the last match wins.
    for (const auto& [other, letter] : blocksOnLetters)
      if (other == &block) found = letter;
  };
  search(phraseBlocksLetters);
  search(phraseBlocksSingleLockers);
  search(phraseBlocksDoubleLockers);
  search(phraseBlocksCountdowns);
  search(phraseBlocksScratches);
  return found;
}

}  // namespace game
