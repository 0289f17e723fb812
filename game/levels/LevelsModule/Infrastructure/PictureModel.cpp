/*
 * Tells when the picture stage is done; a blocked letter still holds it up, and an empty list
 * counts as done.
 */
#include "game/levels/LevelsModule/Infrastructure/PictureModel.h"

namespace game {

bool PictureModel::IsCompleted() const {
  return std::all_of(letters.begin(), letters.end(),
                     [](const PhraseLetterModel* letter) { return letter->IsOpenedOrCompleted(); });
}

}  // namespace game
