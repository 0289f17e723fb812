#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/play/Gameplay/Infrastructure/ActionReactions.h"

// What follows when a letter is opened, whether it was typed or a hint did it.
namespace game {

// Notes when the first letter of the level was opened; call it before.
void TrackFirstOpenLetter(LevelModel& level, const AlphabetLetterModel& alphabetLetter, ILevelManager& levelManager,
                          ITimeManagementService& timeManagementService);
// Completes the letter's kind where no other one is left, and fires what happened.
Task<> ExecuteOpenedLetterActions(const ActionReactorPtr& reactor, PhraseLetterModel& opened,
                                  const CancellationToken& token);

}  // namespace game
