#pragma once

#include "game/play/Gameplay/Infrastructure/GameActions.h"

// Fires the records of what happened. Tasks end when all reactions have ended.
namespace game {

using ActionReactorPtr = std::shared_ptr<IActionReactor>;

// A letter was opened and others of its kind are still hidden.
Task<> ExecuteOpenPhraseLetterActions(const ActionReactorPtr& reactor, PhraseLetterModel& phraseLetter,
                                      const CancellationToken& token);
// All letters of a kind are solved.
Task<> ExecuteCompleteAlphabetLetterActions(const ActionReactorPtr& reactor, const AlphabetLetterModel& alphabetLetter,
                                            const PhraseLetterModel& lastPhraseLetter, const CancellationToken& token);
// A letter was opened, typed or by a hint: completes its kind where no other one is left, and fires what happened.
Task<> ExecuteOpenedLetterActions(const ActionReactorPtr& reactor, PhraseLetterModel& opened,
                                  const CancellationToken& token);
// `inputLetter` was typed for the selected letter and is wrong.
Task<> ExecuteIncorrectInputLetterActions(const ActionReactorPtr& reactor, bool mistakesCountChanged,
                                          const PhraseLetterModel& selectedLetter,
                                          const AlphabetLetterModel& inputLetter, const CancellationToken& token);
// The hint's letters are selected and it shows, or the contrary.
Task<> ExecuteSelectPhrasePartHintLetterActions(const ActionReactorPtr& reactor,
                                                const std::shared_ptr<const PhrasePartHintModel>& hint,
                                                const CancellationToken& token);
Task<> ExecuteDeselectPhrasePartHintLetterActions(const ActionReactorPtr& reactor,
                                                  const std::shared_ptr<const PhrasePartHintModel>& hint,
                                                  const CancellationToken& token);

}  // namespace game
