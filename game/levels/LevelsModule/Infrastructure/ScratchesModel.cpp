/*
 * Groups the unfinished scratch cards of all display lines by cipher code, together with the
 * letters beneath them. The completed flag is worked out once on construction and later changes
 * only through SetCipherCompleted, while CalculateIsCipherCompleted looks at the letters afresh.
 * Cards and letters are borrowed from the phrase, which must outlive this object.
 */
#include "game/levels/LevelsModule/Infrastructure/ScratchesModel.h"

#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"

namespace game {

ScratchesModel::ScratchesModel(const PhraseModel& phraseModel) {
  for (const PhraseLineModel& line : phraseModel.lines) {
    for (const auto& [scratch, letter] : line.specificPhraseBlocksModel.phraseBlocksScratches) {
      if (scratch->state == ScratchState::Completed) continue;
      if (!letter->alphabetLetter->cipher) throw std::invalid_argument("A scratch card lies on a letter without code.");
      // Creates the entry on the first card of a code; further cards join it.
      Cipher& cipher = _ciphers[letter->alphabetLetter->cipher->code];
      cipher.scratches.push_back(scratch);
      cipher.letters.push_back(letter);
    }
  }
  // Has to wait until all lines are read, since a code's letters can be spread over several of
  // them.
  for (auto& [code, cipher] : _ciphers) cipher.completed = CalculateIsCipherCompleted(code);
}

bool ScratchesModel::IsCipherCompleted(int code) const {
  // An unknown code is simply not completed here, whereas CalculateIsCipherCompleted throws for
  // it.
  const auto found = _ciphers.find(code);
  return found != _ciphers.end() && found->second.completed;
}

bool ScratchesModel::CalculateIsCipherCompleted(int code) const {
  const std::vector<const PhraseLetterModel*>& letters = _ciphers.at(code).letters;
  return std::all_of(letters.begin(), letters.end(),
                     [](const PhraseLetterModel* letter) { return letter->IsOpenedOrCompleted(); });
}

}  // namespace game
