#include "game/play/Gameplay/Feature/Session/PictureGameSession.h"

#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

std::optional<int> PictureGameSession::TryGetNextHiddenLetterIndex(int direction, bool selfCheck) const {
  const std::vector<PhraseLetterModel*>& letters = Level()->picture->letters;
  if (letters.empty()) return std::nullopt;
  const auto selected = std::find(letters.begin(), letters.end(), &GetSelectedPhraseLetter(Level()->phrase));
  const int position = selected == letters.end() ? 0 : static_cast<int>(selected - letters.begin());
  const std::optional<int> next = game::TryGetNextHiddenLetterIndex(letters, position, direction, selfCheck);
  return next ? std::optional(letters[*next]->index) : std::nullopt;
}

void PictureGameSession::IncreaseMistakesCount() {
  if (!Level()->picture->freeMistakes) GameSession::IncreaseMistakesCount();
}

}  // namespace game
