#include "game/play/Gameplay/Feature/Rules/FreedLetter.h"

namespace game {

FreedLetter::FreedLetter(IGameSession& gameSession, PhraseModel& phraseModel, PhraseLetterModel& letter)
    : _index(letter.index) {
  if (letter.state != PhraseLetterState::Blocked) return;
  letter.state = PhraseLetterState::Hidden;
  _isSelected = gameSession.TryGetNextHiddenLetterIndex() == _index;
  if (_isSelected) phraseModel.carriageIndex = _index;
}

Task<> FreedLetter::ShowSelection(std::shared_ptr<IActionReactor> actionReactor, int fromIndex,
                                  CancellationToken token) const {
  if (!_isSelected) return CompletedTask();
  return actionReactor->ExecuteActionReaction(MoveCarriageAction{_index, fromIndex}, token);
}

}  // namespace game
