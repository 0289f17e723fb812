#pragma once

#include <map>

#include "game/levels/LevelsModule/Infrastructure/PhraseModel.h"

namespace game {

// The scratch cards of a level by the code that they hide. Codes whose cards are all gone are not in it.
class ScratchesModel {
 public:
  explicit ScratchesModel(const PhraseModel& phraseModel);

  bool IsScratchCipher(int code) const { return _ciphers.count(code); }
  bool IsCipherCompleted(int code) const;
  // Whether every letter under the code's cards is solved now.
  bool CalculateIsCipherCompleted(int code) const;
  void SetCipherCompleted(int code) { _ciphers.at(code).completed = true; }
  const std::vector<ScratchPhraseBlockModel*>& GetScratchesByCipher(int code) const {
    return _ciphers.at(code).scratches;
  }

 private:
  struct Cipher {
    std::vector<ScratchPhraseBlockModel*> scratches;
    std::vector<const PhraseLetterModel*> letters;
    bool completed = false;
  };
  std::map<int, Cipher> _ciphers;
};

}  // namespace game
