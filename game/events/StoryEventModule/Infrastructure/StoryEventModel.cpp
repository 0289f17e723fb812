/*
 * Answers questions about an album from its list of chapters, and spreads a count of won levels
 * over that list. SetLevelsCompleted writes the counts and states together, and the lookups, sums
 * and BeforeLastWin rely on the two agreeing. Nothing is cached, so each answer follows the
 * chapters as they are at the call.
 */
#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"

#include <numeric>

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

const StoryEventChapterModel* BaseStoryEventModel::GetChapterInProgress() const {
  return Find(chapters, StoryEventChapterState::InProgress, &StoryEventChapterModel::state);
}

const StoryEventChapterModel* BaseStoryEventModel::GetChapterByIndex(int chapterIndex) const {
  return Find(chapters, chapterIndex, &StoryEventChapterModel::ChapterIndex);
}

// Searches from the back, so of several completed chapters the one latest in the album is found.
const StoryEventChapterModel* BaseStoryEventModel::GetLastCompletedChapter() const {
  const auto last = std::find_if(chapters.rbegin(), chapters.rend(), [](const auto& chapter) {
    return chapter.state == StoryEventChapterState::Completed;
  });
  return last == chapters.rend() ? nullptr : &*last;
}

static int Sum(const std::vector<StoryEventChapterModel>& chapters, int StoryEventChapterModel::*count) {
  return std::accumulate(chapters.begin(), chapters.end(), 0,
                         [count](int sum, const auto& chapter) { return sum + chapter.*count; });
}
int BaseStoryEventModel::LevelsCompleted() const { return Sum(chapters, &StoryEventChapterModel::levelsCompleted); }
int BaseStoryEventModel::TotalLevels() const { return Sum(chapters, &StoryEventChapterModel::totalLevels); }

// An album without chapters counts as completed, since all_of is true for an empty list.
bool BaseStoryEventModel::IsCompleted() const {
  return std::ranges::all_of(chapters, [](const auto& c) { return c.state == StoryEventChapterState::Completed; });
}

bool BaseStoryEventModel::IsLanguageSupported(const std::string& languageCode) const {
  return Contains(supportedLanguages, languageCode);
}

// Fills the chapters in order. With three chapters of 5 levels, 7 gives 5, 2 and 0, and the states
// Completed, InProgress and NotStarted. A negative number counts as 0, and wins beyond the last
// chapter are dropped.
void BaseStoryEventModel::SetLevelsCompleted(int levels) {
  bool isReached = true;  // all chapters before it are won
  for (StoryEventChapterModel& chapter : chapters) {
    chapter.levelsCompleted = std::clamp(levels, 0, chapter.totalLevels);
    levels -= chapter.levelsCompleted;
    const bool isWon = isReached && chapter.levelsCompleted == chapter.totalLevels;
    if (!isReached)
      chapter.state = StoryEventChapterState::NotStarted;
    else
      chapter.state = isWon ? StoryEventChapterState::Completed : StoryEventChapterState::InProgress;
    isReached = isWon;
  }
}

// Copies the base part of the model, so the fields of a holiday or story are not in it. The copy
// shares timeLeft with the original, so both show the same countdown.
std::shared_ptr<const BaseStoryEventModel> BaseStoryEventModel::BeforeLastWin() const {
  const auto before = std::make_shared<BaseStoryEventModel>(*this);
  const StoryEventChapterModel* won = GetChapterInProgress();
  // A chapter just begun has no win to take back; the last win closed the chapter before. Counts
  // of 5 and 0 thus become 4 and 0.
  if (!won || won->levelsCompleted == 0) won = GetLastCompletedChapter();
  if (!won) return before;
  // won points into this model's list, so its index is used to reach the same chapter in the copy.
  StoryEventChapterModel& chapter = before->chapters[won - chapters.data()];
  --chapter.levelsCompleted;
  chapter.state = StoryEventChapterState::InProgress;
  return before;
}

int HolidayStoryEventModel::GetItemsCountForLevelType(LevelType levelType) const {
  const int* const items = Find(itemsPerLevel, levelType);
  return items ? *items : 0;
}

}  // namespace game
