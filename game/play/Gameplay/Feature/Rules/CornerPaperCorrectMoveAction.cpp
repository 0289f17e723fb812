#include "game/play/Gameplay/Feature/Rules/CornerPaperCorrectMoveAction.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

bool HasSolvedLetter(const PaperLettersModel& group) {
  return std::any_of(group.letters.begin(), group.letters.end(),
                     [](const PhraseLetterModel* letter) { return letter->IsOpenedOrCompleted(); });
}

}  // namespace

Task<> CornerPaperCorrectMoveAction::ProcessCorrectMoveAsync(Task<> task, LetterMove move) {
  LevelModel& level = *move.gameSession.Level();
  if (!level.HasCornerPaper()) return task;
  const int code = move.selectedLetter.alphabetLetter->cipher->code;
  for (PaperModel& paper : level.cornerPaper->papers) {
    const bool isConcerned = Contains(paper.letters, code, &PaperLettersModel::code);
    if (paper.state != PaperState::InProgress || !isConcerned ||
        !std::all_of(paper.letters.begin(), paper.letters.end(), HasSolvedLetter))
      continue;
    paper.state = PaperState::Completed;
    move.actionReactor->ExecuteActionReaction(CompleteCornerPaperAction{&paper}, move.token).Forget();
  }
  return task;
}

}  // namespace game
