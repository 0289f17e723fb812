/*
 * Hides the hint at the carriage while a mistake is handled, and shows it again afterwards if the
 * carriage is still at the same place.
 */
#include "game/Gameplay/Feature/Rules/PhraseHintMistakeAction.h"

namespace game {

engine::Task<> PhraseHintMistakeAction::ProcessMistakeAsync(engine::Task<> task, IGameSession&,
                                                            PhraseModel& phraseModel, PhraseLetterModel&,
                                                            std::shared_ptr<IActionReactor> actionReactor,
                                                            engine::CancellationToken token) {
  // Remembered here because the carriage may move during the waits below.
  const int carriageIndex = phraseModel.carriageIndex;
  const std::shared_ptr<const PhrasePartHintModel> hint = phraseModel.TryGetHintForLetterIndex(carriageIndex);
  if (hint) {
    engine::Task<> hiding = actionReactor->ExecuteActionReaction(HidePhrasePartHintAction{hint}, token);
    co_await hiding;
  }
  // Awaited with or without a hint, so the given task is finished before this one ends.
  co_await task;
  // If the carriage went from 4 to 5, the hint for 4 is not brought back.
  if (!hint || phraseModel.carriageIndex != carriageIndex) co_return;
  engine::Task<> showing = actionReactor->ExecuteActionReaction(ShowPhrasePartHintAction{hint, true}, token);
  co_await showing;
}

}  // namespace game
