#include "game/play/Gameplay/Feature/Rules/PhraseHintMistakeAction.h"

namespace game {

Task<> PhraseHintMistakeAction::ProcessMistakeAsync(Task<> task, LetterMove move) {
  const int carriageIndex = move.phraseModel.carriageIndex;
  const std::shared_ptr<const PhrasePartHintModel> hint = move.phraseModel.TryGetHintForLetterIndex(carriageIndex);
  if (hint) {
    Task<> hiding = move.actionReactor->ExecuteActionReaction(HidePhrasePartHintAction{hint}, move.token);
    co_await hiding;
  }
  co_await task;
  if (!hint || move.phraseModel.carriageIndex != carriageIndex) co_return;
  Task<> showing = move.actionReactor->ExecuteActionReaction(ShowPhrasePartHintAction{hint, true}, move.token);
  co_await showing;
}

}  // namespace game
