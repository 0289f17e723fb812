#pragma once

#include "game/play/Gameplay/Infrastructure/IGameSession.h"

namespace game {

// What a blocker does to its letter when it goes: frees it, unless a hint has opened it meanwhile, and selects it where
// it is the next one to solve. All of that belongs to the move and is saved with it.
class FreedLetter {
 public:
  FreedLetter(IGameSession& gameSession, PhraseModel& phraseModel, PhraseLetterModel& letter);

  // The letter is selected now.
  bool IsSelected() const { return _isSelected; }
  // Tells the screen that the selection moved here from the letter just solved.
  Task<> ShowSelection(std::shared_ptr<IActionReactor> actionReactor, int fromIndex, CancellationToken token) const;

 private:
  int _index;
  bool _isSelected = false;
};

}  // namespace game
