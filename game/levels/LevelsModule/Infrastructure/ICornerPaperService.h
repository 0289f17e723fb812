#pragma once

#include "game/levels/LevelsModule/Infrastructure/IPhraseService.h"

namespace game {

// With a corner paper every letter of the phrase starts hidden, and the paper tells some of those it should have shown.
class ICornerPaperService {
 public:
  virtual ~ICornerPaperService() = default;
  // Hides all letters; returns those that were not hidden before.
  virtual RawIndexes ModifyCipher(RawIndexes& cipherIndices, std::u16string_view phrase,
                                  const std::string& languageCode, MechanicType mechanics) = 0;
  // A corner paper still without papers, or nothing.
  virtual std::optional<CornerPaperModel> CreateModel(MechanicType mechanics,
                                                      const RawIndexes& initialOpenedLetters) = 0;
};

}  // namespace game
