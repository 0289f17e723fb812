#pragma once

#include "game/play/Gameplay/Infrastructure/GameActions.h"

// Fires the records of what happened. Tasks end when all reactions have ended.
namespace game {

using ActionReactorPtr = std::shared_ptr<IActionReactor>;

// A letter was opened and others of its kind are still hidden.
engine::Task<> ExecuteOpenPhraseLetterActions(const ActionReactorPtr& reactor, PhraseLetterModel& phraseLetter,
                                              const engine::CancellationToken& token);
// All letters of a kind are solved.
engine::Task<> ExecuteCompleteAlphabetLetterActions(const ActionReactorPtr& reactor,
                                                    const AlphabetLetterModel& alphabetLetter,
                                                    const PhraseLetterModel& lastPhraseLetter,
                                                    const engine::CancellationToken& token);
// `inputLetter` was typed for the selected letter and is wrong.
engine::Task<> ExecuteIncorrectInputLetterActions(const ActionReactorPtr& reactor, bool mistakesCountChanged,
                                                  const PhraseLetterModel& selectedLetter,
                                                  const AlphabetLetterModel& inputLetter,
                                                  const engine::CancellationToken& token);
// The hint's letters are selected and it shows, or the contrary.
engine::Task<> ExecuteSelectPhrasePartHintLetterActions(const ActionReactorPtr& reactor,
                                                        const std::shared_ptr<const PhrasePartHintModel>& hint,
                                                        const engine::CancellationToken& token);
engine::Task<> ExecuteDeselectPhrasePartHintLetterActions(const ActionReactorPtr& reactor,
                                                          const std::shared_ptr<const PhrasePartHintModel>& hint,
                                                          const engine::CancellationToken& token);

}  // namespace game
