/*
 * Checks that a journey level counts as present in a language only once the text it names is
 * loaded for that language. The fixture fills the collection of levels and then the texts of a
 * language, and the two sides meet through ids such as "level 3". The provider is resolved with
 * the fixture, before a test fills anything, so the tests also cover data that arrives after it.
 */
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

using Level = content::GlobalJourneyLevelsItem;

// A journey whose levels name a text in English and in German.
struct LevelTexts : testing::Test, LevelsTestBed {
  void AddLevels(const std::vector<int>& numbers) {
    // English and German name the same id, so the texts a test fills decide which language has the
    // level.
    content::GlobalJourneyLevelsContainer levels;
    for (const int number : numbers) {
      Level& level = *levels.add_items();
      level.set_levelnumber(number);
      level.set_leveliden("level " + std::to_string(number));
      level.set_levelidde("level " + std::to_string(number));
    }
    Fill<GlobalJourneyLevelsCollection>(levels);
  }
  // The texts of these levels.
  template <class Container>
  Container Texts(const std::vector<int>& numbers) {
    Container texts;
    for (const int number : numbers) {
      auto& text = *texts.add_items();
      text.set_id("level " + std::to_string(number));
      // The outer spaces let the expected "Many words" prove that the quote is trimmed.
      text.set_quoteshort(" Many words ");
    }
    return texts;
  }

  const LevelLocalizationProvider& provider = container.Resolve<LevelLocalizationProvider>();
};

TEST_F(LevelTexts, LevelsExistWhereTheirTextIsLoaded) {
  AddLevels({1, 2, 3, 4});
  Fill<LevelLocalizationENCollection>(Texts<content::LevelLocalizationENContainer>({1, 2, 3}));
  EXPECT_EQ(provider.GetLevels<Level>("en").size(), 3u);
  EXPECT_EQ(provider.GetMaxGlobalJourneyLevelNumber("en"), 3);
  EXPECT_EQ(provider.GetHighestGlobalJourneyLoadedRange("en"), std::pair(1, 3));
  EXPECT_TRUE(provider.IsRangeLoaded<Level>("en", 0, 3));
  EXPECT_FALSE(provider.IsRangeLoaded<Level>("en", 0, 4));
  EXPECT_EQ(provider.GetHighestGlobalJourneyLoadedRange("de"), std::pair(-1, -1));
  // Has to stand before the lookups below, which log errors on purpose.
  EXPECT_TRUE(log.Errors().empty());

  EXPECT_EQ(provider.GetLevelLocalization("en", "level 9").quoteShort, u"Many words");
  EXPECT_EQ(log.Errors().back(), "error: LevelLocalizationItem not found for levelId: level 9 in language: en");
  EXPECT_EQ(provider.GetLevel<Level>("en", 5), nullptr);
  EXPECT_EQ(log.Errors().back(), "error: GlobalJourneyLevelsItem not found for levelIndex: 5 in language: en");
  EXPECT_THROW(provider.GetLevels<Level>("nl"), std::invalid_argument);
}

// Trying every number below it would take minutes.
TEST_F(LevelTexts, AnEnormousLevelNumberHoldsNothingUp) {
  // The second number is the largest int, so a loop that ran up to and including it would also
  // overflow.
  AddLevels({1, 2147483647});
  Fill<LevelLocalizationENCollection>(Texts<content::LevelLocalizationENContainer>({1, 2147483647}));
  Fill<LevelLocalizationDECollection>(Texts<content::LevelLocalizationDEContainer>({1}));
  EXPECT_EQ(provider.GetMaxGlobalJourneyLevelNumber("de"), 1);
  EXPECT_EQ(provider.GetLevels<Level>("en").size(), 2u);
}

}  // namespace
}  // namespace game
