#include <fmt/format.h>

#include "game/events/StoryEventModule/Feature/Services/EventContent.h"
#include "tests/events/SmallEvents.h"

namespace game {
namespace {

std::string ToText(const BaseStoryEventModel& event) {
  std::string text;
  for (const StoryEventChapterModel& chapter : event.chapters) {
    static constexpr const char* kStates[] = {"-", "", "!"};
    text += fmt::format("{}{} ", chapter.levelsCompleted, kStates[static_cast<int>(chapter.state)]);
  }
  return text;
}

TEST(StoryEventModel, EveryWonLevelCountsForItsChapter) {
  BaseStoryEventModel event;
  for (const int levels : {2, 0, 3}) {
    StoryEventChapterModel& chapter = event.chapters.emplace_back();
    chapter.chapterNumber = static_cast<int>(event.chapters.size());
    chapter.totalLevels = levels;
  }
  const struct {
    int won;
    const char* chapters;
    const char* before;  // the last win
  } cases[] = {{0, "0 0- 0- ", "0 0- 0- "},
               {1, "1 0- 0- ", "0 0- 0- "},
               {3, "2! 0! 1 ", "2! 0! 0 "},
               {5, "2! 0! 3! ", "2! 0! 2 "},
               {9, "2! 0! 3! ", "2! 0! 2 "}};
  for (const auto& [won, chapters, before] : cases) {
    event.SetLevelsCompleted(won);
    EXPECT_EQ(ToText(event), chapters);
    EXPECT_EQ(ToText(*event.BeforeLastWin()), before);
    EXPECT_EQ(event.IsCompleted(), won >= 5);
  }
}

TEST(StoryEventModel, TheFirstLevelIsFoundByItsId) {
  for (const auto& [id, index] : {std::pair("12se", 11), {"7SE", 6}, {"1", 0}}) EXPECT_EQ(ParseLevelIndex(id), index);
  for (const char* const id : {"", "se", "x7se", "7 se"}) EXPECT_THROW(ParseLevelIndex(id), std::invalid_argument);
}

TEST(StoryEventModel, HolidaysHaveDatesWithTheDayFirst) {
  using namespace std::chrono;
  EXPECT_EQ(ParseHolidayDate("01-12-25 10:00:05"), sys_days(2025y / 12 / 1) + 10h + 5s);
  for (const char* const text : {"", "2025-12-01 10:00:00", "31-02-26 10:00:00", "01-12-25 10:00", "01-12-25 25:00:00"})
    EXPECT_THROW(ParseHolidayDate(text), std::invalid_argument);
}

}  // namespace
}  // namespace game
