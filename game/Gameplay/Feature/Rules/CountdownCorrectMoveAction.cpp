/*
 * Counts down every unfinished countdown of the phrase after a correct move. The models change
 * within the call, while the reactions are started and forgotten, so the given task is returned
 * without waiting for them. A countdown that completes goes to PlayEnd, which plays the last
 * count, the completion and the selection strictly in turn.
 */
#include "game/Gameplay/Feature/Rules/CountdownCorrectMoveAction.h"

#include "game/Gameplay/Feature/Rules/FreedLetter.h"

namespace game {
namespace {

// The parameters are taken by value because the caller forgets this task and moves on; references
// to its loop variables would dangle.
engine::Task<> PlayEnd(std::shared_ptr<IActionReactor> actionReactor, UpdateCountdownCounterAction update,
                       bool playCompleteSound, FreedLetter freed, int solvedIndex, engine::CancellationToken token) {
  engine::Task<> counting = actionReactor->ExecuteActionReaction(update, token);
  co_await counting;
  engine::Task<> ending = actionReactor->ExecuteActionReaction(
      CompleteCountdownAction{update.block, update.letter, freed.IsSelected(), playCompleteSound}, token);
  co_await ending;
  engine::Task<> selection = freed.ShowSelection(actionReactor, solvedIndex, token);
  co_await selection;
}

}  // namespace

engine::Task<> CountdownCorrectMoveAction::ProcessCorrectMoveAsync(engine::Task<> task, IGameSession& gameSession,
                                                                   PhraseModel& phraseModel,
                                                                   PhraseLetterModel& selectedLetter,
                                                                   std::shared_ptr<IActionReactor> actionReactor,
                                                                   engine::CancellationToken token) {
  bool updateSound = true, completeSound = true;
  for (const PhraseLineModel& line : phraseModel.lines) {
    for (const auto& [countdown, letter] : line.specificPhraseBlocksModel.phraseBlocksCountdowns) {
      // Countdowns finished by an earlier move are neither lowered nor played again.
      if (countdown->IsCompleted()) continue;
      const int previous = countdown->counter;
      countdown->DecrementCounter();
      UpdateCountdownCounterAction update{countdown, letter, false, previous, countdown->counter, updateSound};
      // Only the first update of a move has sound: with two running countdowns, the second one's
      // update is silent. The completion sound has its own flag, so it is still heard when a later
      // countdown is the first to end.
      updateSound = false;
      if (!countdown->IsCompleted()) {
        actionReactor->ExecuteActionReaction(update, token).Forget();
        continue;
      }
      const FreedLetter freed(gameSession, phraseModel, *letter);
      // Only a countdown that ends can block input, and only if its freed letter is selected.
      update.blockInput = freed.IsSelected();
      PlayEnd(actionReactor, update, completeSound, freed, selectedLetter.index, token).Forget();
      completeSound = false;
    }
  }
  return task;
}

}  // namespace game
