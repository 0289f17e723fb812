#include "game/play/Gameplay/Feature/Boosters/OpenLetterBoosterProcessor.h"

#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Feature/Session/OpenedLetter.h"
#include "game/play/Gameplay/Infrastructure/ActionReactions.h"

namespace game {

std::string OpenLetterBoosterProcessor::BoosterId() const { return BoosterIds::OpenLetterBooster; }

Task<> OpenLetterBoosterProcessor::Process(IGameSession& gameSession, LevelModel& level,
                                           std::shared_ptr<IActionReactor> actionReactor, CancellationToken token) {
  PhraseLetterModel& selected = GetSelectedPhraseLetter(level.phrase);
  TrackFirstOpenLetter(level, *selected.alphabetLetter, _levelManager, _timeManagementService);
  if (_gameplaySettingModel.IsRevealAllLettersMode())
    OpenAllPhraseLetters(*selected.alphabetLetter);
  else
    selected.state = PhraseLetterState::Opened;

  const LetterMove move{gameSession, level.phrase, selected, actionReactor, token};
  Task<> opening = _actionProcessor.Process<ICorrectMoveAction>(
      ExecuteOpenedLetterActions(actionReactor, selected, token), token,
      [&move](Task<> task, ICorrectMoveAction& rule) { return rule.ProcessCorrectMoveAsync(std::move(task), move); });
  return _actionProcessor.Process<IHintUsedAction>(std::move(opening), token, [&](Task<> task, IHintUsedAction& rule) {
    return rule.ProcessHintUsedAsync(std::move(task), gameSession, selected, token);
  });
}

}  // namespace game
