#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockCornerPaperFactory.h"

#include "game/base/GameCommon/Infrastructure/ListExtensions.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

void PhraseBlockCornerPaperFactory::CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) {
  if (!phraseConfig.cornerPaperModel) return;

  // The letters that only the corner paper hides, where nothing covers them.
  std::vector<const PhraseLetterModel*> letters;
  for (const PhraseLetterModel& letter : phraseConfig.phraseLetterModels) {
    const bool isHidden = letter.state == PhraseLetterState::Hidden;  // not in the part of a missing picture
    if (phraseConfig.initialOpenedLetterRawIndexes[letter.rawIndex] && isHidden && !blocks[letter.blockIndex])
      letters.push_back(&letter);
  }
  if (letters.empty()) return;  // no paper rather than a blank one
  Shuffle(letters);
  if (letters.size() > MaxLettersCount) letters.resize(MaxLettersCount);

  std::vector<PaperLettersModel> groups;
  for (const PhraseLetterModel* const letter : letters) {
    const int code = letter->alphabetLetter->cipher->code;
    if (Contains(groups, code, &PaperLettersModel::code)) continue;
    PaperLettersModel& group = groups.emplace_back(PaperLettersModel{code, {}});
    for (PhraseLetterModel* const other : letter->alphabetLetter->phraseLetters)
      if (other->state == PhraseLetterState::Hidden) group.letters.push_back(other);
  }

  std::vector<PaperModel>& papers = phraseConfig.cornerPaperModel->papers;
  if (groups.size() <= OnePaperLetterCount) {
    papers = {{PaperState::InProgress, std::move(groups)}};
    return;
  }
  // The later, smaller half comes first.
  const auto middle = groups.begin() + (groups.size() + 1) / 2;
  papers = {{PaperState::InProgress, {middle, groups.end()}}, {PaperState::InProgress, {groups.begin(), middle}}};
}

}  // namespace game
