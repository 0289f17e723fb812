/*
 * Retires hints whose letters have all been opened. They leave the model and start to hide before
 * the given task is awaited; the hiding of their letters begins only after that task, for all of
 * them together, and is waited for.
 */
#include "game/Gameplay/Feature/Rules/PhraseHintCorrectMoveAction.h"

#include "engine/core/Waits.h"

namespace game {

engine::Task<> PhraseHintCorrectMoveAction::ProcessCorrectMoveAsync(engine::Task<> task, IGameSession&,
                                                                    PhraseModel& phraseModel, PhraseLetterModel&,
                                                                    std::shared_ptr<IActionReactor> actionReactor,
                                                                    engine::CancellationToken token) {
  std::vector<std::shared_ptr<PhrasePartHintModel>> completed;
  // Removal comes before the first wait, so lookups made meanwhile no longer find these hints. The
  // local list keeps them alive for both reactions.
  std::erase_if(phraseModel.hints, [&completed](const std::shared_ptr<PhrasePartHintModel>& hint) {
    if (!hint->IsAllLettersOpened()) return false;
    completed.push_back(hint);
    return true;
  });
  for (const auto& hint : completed)
    actionReactor->ExecuteActionReaction(HidePhrasePartHintAction{hint}, token).Forget();

  co_await task;
  std::vector<engine::Task<>> hiding;
  for (const auto& hint : completed)
    hiding.push_back(actionReactor->ExecuteActionReaction(HidePhrasePartHintLettersAction{hint}, token));
  engine::Task<> all = engine::WhenAll(std::move(hiding));
  co_await all;
}

}  // namespace game
