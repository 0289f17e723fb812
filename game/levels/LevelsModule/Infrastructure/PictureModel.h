#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/levels/LevelsModule/Infrastructure/PhraseLetterModel.h"

namespace engine {
class Sprite;
}

namespace game {

// What happened during the picture stage; the lists hold indexes of phrase letters.
struct PictureStatsModel {
  int hintUsed = 0;
  int mistakesDone = 0;
  std::vector<int> mistakeIndexes;
  std::vector<int> hintBoosterIndexes;

  // As they are saved.
  template <class Fields>
  void Describe(Fields& fields) {
    fields("HintUsed", hintUsed)("MistakesDone", mistakesDone)("MistakeIndexes", mistakeIndexes);
    fields("HintBoosterIndexes", hintBoosterIndexes);
  }
};

// The picture stage: the part of the phrase that is solved first, beside a picture of it.
struct PictureModel {
  bool IsCompleted() const;

  std::string pictureId;
  std::shared_ptr<const engine::Sprite> picture;
  int startIndex = 0;  // first and last character of the part, in the phrase text
  int endIndex = 0;
  bool freeMistakes = false;                // mistakes of this stage do not count
  std::vector<PhraseLetterModel*> letters;  // in phrase order
  PictureStatsModel stats;
};

}  // namespace game
