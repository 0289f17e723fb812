#include "game/play/Gameplay/Feature/Rules/ScratchCorrectMoveAction.h"

namespace game {

Task<> ScratchCorrectMoveAction::ProcessCorrectMoveAsync(Task<> task, LetterMove move) {
  LevelModel& level = *move.gameSession.Level();
  if (!level.HasScratches()) return task;
  const int code = move.selectedLetter.alphabetLetter->cipher->code;
  ScratchesModel& scratches = *level.scratchesModel;
  if (!scratches.IsScratchCipher(code) || scratches.IsCipherCompleted(code) ||
      !scratches.CalculateIsCipherCompleted(code))
    return task;

  scratches.SetCipherCompleted(code);
  bool playSound = true;
  for (ScratchPhraseBlockModel* const scratch : scratches.GetScratchesByCipher(code)) {
    scratch->state = ScratchState::Completed;
    const PhraseLetterModel& letter = move.phraseModel.letters[scratch->letterIndex];
    move.actionReactor->ExecuteActionReaction(CompleteScratchAction{scratch, &letter, playSound}, move.token).Forget();
    playSound = false;
  }
  return task;
}

}  // namespace game
