#include "game/duels/MultiplayerGameplay/Feature/Boosters/BoosterHandlers.h"

#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

std::string OpenLetterBoosterHandler::BoosterId() const { return BoosterIds::OpenLetterBooster; }

Task<> OpenLetterBoosterHandler::ExecuteAsync(MultiplayerLevelModel& level, const ActionReactorPtr& actionReactor,
                                              CancellationToken token) {
  PhraseLetterModel& selected = GetSelectedPhraseLetter(level.phrase);
  if (_settings.IsRevealAllLettersMode())
    OpenAllPhraseLetters(*selected.alphabetLetter);
  else
    selected.state = PhraseLetterState::Opened;
  return ExecuteOpenedLetterActions(actionReactor, selected, token);
}

}  // namespace game
