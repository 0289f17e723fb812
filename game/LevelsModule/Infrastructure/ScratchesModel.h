#pragma once

#include "game/LevelsModule/Infrastructure/PhraseModel.h"

namespace game {

// The scratch cards of a level by the code that they hide. Codes whose cards are all gone are not in it.
class ScratchesModel {
 public:
  explicit ScratchesModel(const PhraseModel& phraseModel);

  bool IsScratchCipher(int code) const { return Find(code); }
  bool IsCipherCompleted(int code) const;
  // Whether every letter under the code's cards is solved now.
  bool CalculateIsCipherCompleted(int code) const;
  void SetCipherCompleted(int code);
  const std::vector<ScratchPhraseBlockModel*>& GetScratchesByCipher(int code) const;

 private:
  struct Cipher {
    int code;
    bool completed = false;
    std::vector<ScratchPhraseBlockModel*> scratches;
    std::vector<const PhraseLetterModel*> letters;
    bool AreLettersSolved() const;
  };
  const Cipher* Find(int code) const;
  const Cipher& Get(int code) const;

  std::vector<Cipher> _ciphers;
};

}  // namespace game
