#include "game/play/Gameplay/Feature/Rules/PhraseHintCarriageIndexChangeAction.h"

#include "engine/core/Waits.h"
#include "game/play/Gameplay/Infrastructure/ActionReactions.h"

namespace game {

Task<> PhraseHintCarriageIndexChangeAction::ProcessCarriageIndexChangeAsync(
    Task<> task, PhraseModel& phraseModel, int previousCarriageIndex, int nextLetterIndex,
    std::shared_ptr<IActionReactor> actionReactor, CancellationToken token) {
  if (const auto hint = phraseModel.TryGetHintForLetterIndex(nextLetterIndex))
    return engine::WhenAll(std::move(task), ExecuteSelectPhrasePartHintLetterActions(actionReactor, hint, token));
  if (const auto hint = phraseModel.TryGetHintForLetterIndex(previousCarriageIndex))
    return engine::WhenAll(std::move(task), ExecuteDeselectPhrasePartHintLetterActions(actionReactor, hint, token));
  return task;
}

}  // namespace game
