/*
 * Completes the scratch cards of a code once a correct move has solved the last letter under them.
 * The models are updated within the call; the card reactions are started and forgotten, and the
 * given task is returned as it came.
 */
#include "game/Gameplay/Feature/Rules/ScratchCorrectMoveAction.h"

namespace game {

engine::Task<> ScratchCorrectMoveAction::ProcessCorrectMoveAsync(engine::Task<> task, IGameSession& gameSession,
                                                                 PhraseModel& phraseModel,
                                                                 PhraseLetterModel& selectedLetter,
                                                                 std::shared_ptr<IActionReactor> actionReactor,
                                                                 engine::CancellationToken token) {
  LevelModel& level = *gameSession.Level();
  if (!level.HasScratches()) return task;
  const int code = selectedLetter.alphabetLetter->cipher->code;
  ScratchesModel& scratches = *level.scratchesModel;
  // Codes without cards are ruled out first, then those already completed, so that cards never
  // complete twice; only then are the letters checked.
  if (!scratches.IsScratchCipher(code) || scratches.IsCipherCompleted(code) ||
      !scratches.CalculateIsCipherCompleted(code))
    return task;

  scratches.SetCipherCompleted(code);
  // One sound for the whole group: of three cards, the first plays it and the other two stay
  // silent.
  bool playSound = true;
  for (ScratchPhraseBlockModel* const scratch : scratches.GetScratchesByCipher(code)) {
    scratch->state = ScratchState::Completed;
    const PhraseLetterModel& letter = phraseModel.letters[scratch->letterIndex];
    actionReactor->ExecuteActionReaction(CompleteScratchAction{scratch, &letter, playSound}, token).Forget();
    playSound = false;
  }
  return task;
}

}  // namespace game
