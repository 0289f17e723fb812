/*
 * Checks in which order the journey offers its levels: new ones, star levels in between, and known
 * ones again behind the end of the road. A test fills a JourneyTestBed, moves it with WinNext or
 * by setting the number of completed levels, and compares ids, the road string or the events it
 * heard. The last test follows the position into the analytics parameters.
 */
#include "engine/platform/StandIn.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "tests/levels/JourneyCoreModule/JourneyTestBed.h"

namespace game {
namespace {

TEST(Journey, AWonLevelLeadsToTheNextAndIsAnnounced) {
  JourneyTestBed bed(3);
  // The handlers of both services write into one list, so the comparison also fixes the order:
  // first the new position, then the count for the language, then the level manager's own event.
  std::vector<std::string> heard;
  const auto changed =
      bed.journey.CurrentLevelChanged.Subscribe([&](int level) { heard.push_back("now " + std::to_string(level)); });
  const auto completed = bed.journey.LevelCompleted.Subscribe(
      [&](const std::string& language, int count) { heard.push_back(language + " " + std::to_string(count)); });
  const auto known =
      bed.container.Resolve<ILevelManager>().LevelCompleted.Subscribe([&](LevelType) { heard.push_back("over"); });
  EXPECT_EQ(bed.WinNext(), "level 1");
  EXPECT_EQ(heard, std::vector<std::string>({"now 2", "en 1", "over"}));
  EXPECT_FALSE(bed.journey.IsLevelInProgress());
  EXPECT_EQ(bed.progress.GetTotalLevelsAttempts(), 1);
  // The attempt went into the total; the level that is current now starts again from 0.
  EXPECT_EQ(bed.journey.CurrentLevelAttempts(), 0);
}

TEST(Journey, ThePositionIsOneForAllLanguages) {
  JourneyTestBed bed(9);
  bed.progress.SetCompleteLevelsByLanguageCode("de", 3);
  bed.progress.CompleteHardLevelByLanguageCode("en", 7);
  // Three levels in "de" and one in "en" make 4 completed, so level 5 is the current one.
  EXPECT_EQ(bed.journey.CurrentLevel(), 5);
  EXPECT_EQ(bed.progress.GetCompletedLevelsByLanguage("en"), 1);
  bed.journey.SetTotalCompletedLevels(6);
  EXPECT_EQ(bed.journey.CurrentLevel(), 7);
  // Setting the total clears the count for "de". Left in place, it would be added once more: 6 + 3
  // + 1 instead of 6 + 1.
  EXPECT_EQ(bed.progress.GetCompletedLevelsByLanguage("de"), 0);
}

// The last one never comes again.
TEST(Journey, BehindTheLastLevelKnownOnesFollowUntilThereAreNewOnes) {
  JourneyTestBed bed(3);
  bed.SetLevels(3);
  bed.journey.SetTotalCompletedLevels(3);
  int steps = 0;
  const auto completed = bed.journey.LevelCompleted.Subscribe([&](const std::string&, int) { ++steps; });
  std::vector<std::string> played;
  for (int i = 0; i < 5; ++i) played.push_back(bed.WinNext());
  // Level 3 is held back as the last one and no level follows itself, which leaves 1 and 2 to take
  // turns.
  EXPECT_EQ(played, std::vector<std::string>({"level 1", "level 2", "level 1", "level 2", "level 1"}));
  EXPECT_EQ(steps, 0) << "the last level's gift must not come with each of them";
  EXPECT_EQ(bed.journey.CompletedLevels(), 3);

  // Creating a level without winning it leaves a known one in progress. The reset below has to
  // drop it, or level 4 would have to wait behind it.
  bed.journey.CreateCurrentLevel(false);
  EXPECT_TRUE(bed.journey.IsRandomModeActive());
  bed.SetLevels(4);
  bed.journey.ValidateAndResetRandomMode();  // as each visit to the lobby does
  EXPECT_FALSE(bed.journey.IsLevelInProgress());
  EXPECT_EQ(bed.WinNext(), "level 4");
}

TEST(Journey, LevelsThatCannotBeBuiltArePassedOver) {
  JourneyTestBed bed(4);
  // Levels 1 and 2 get a cipher type that doesn't exist. Winning then starts at level 3, with one
  // logged error for each level passed over.
  bed.SetLevels(4, [](auto& level) { level.set_ciphertype(level.levelnumber() < 3 ? "Runes" : "Numbers"); });
  EXPECT_EQ(bed.WinNext(), "level 3");
  EXPECT_EQ(std::ranges::count_if(bed.log.Errors(), [](auto& line) { return line.find("Runes") != line.npos; }), 2);
  EXPECT_EQ(bed.WinNext(), "level 4");
  // Level 4 was the last one, and 1 and 2 still can't be built, so 3 is the one that remains.
  EXPECT_EQ(bed.WinNext(), "level 3") << "also among the known ones";

  JourneyTestBed empty(0);
  EXPECT_THROW(empty.journey.CreateCurrentLevel(false), std::invalid_argument);
  EXPECT_EQ(empty.Road(false), "");
}

TEST(StarLevels, OneIsPlayedBeforeItsJourneyLevelAndADeclinedOneComesBackWhenNoNewOneIsLeft) {
  JourneyTestBed bed(12);
  EXPECT_EQ(bed.Road(false), "*1 2 star 1 3 4 star 2 5 6 star 3 7 8 9 10 11 12 ");
  bed.journey.SetTotalCompletedLevels(2);
  // Without a level just won, no star level is due at once: the first one moves two levels on,
  // from before 3 to before 5. With the flag set, in the next check, it stands before 3, and both
  // entries are marked as current.
  EXPECT_EQ(bed.Road(false), "1 2 *3 4 star 1 5 6 star 2 7 8 star 3 9 10 11 12 ");
  EXPECT_EQ(bed.Road(true), "1 2 *star 1 *3 4 star 2 5 6 star 3 7 8 9 10 11 12 ") << "after a won level it is offered";

  // The settings grant one free star level from the install on, and activating "star 1" uses it
  // up.
  EXPECT_TRUE(bed.stars.IsFreeStarLevelAvailable("en"));
  bed.stars.ActivateStarLevel(3, "star 1", "en");
  EXPECT_FALSE(bed.stars.IsFreeStarLevelAvailable("en"));
  EXPECT_EQ(bed.WinNext(), "star 1");
  // A star level doesn't move the journey: level 3 is still to come after "star 1" is won.
  EXPECT_EQ(bed.journey.CurrentLevel(), 3);
  EXPECT_EQ(bed.WinNext(), "level 3");
  EXPECT_EQ(bed.stars.GetTotalCompletedStarLevels("en"), 1);

  // Wins level 4, so that the next star level falls due at 5.
  bed.WinNext();
  bed.stars.SkipStarLevel(5, "star 2", "en");
  EXPECT_EQ(bed.WinNext(), "level 5");
  bed.WinNext();
  bed.stars.SkipStarLevel(7, "star 3", "en");
  EXPECT_EQ(bed.WinNext(), "level 7");
  // "star 1" is won and the other two are declined once each, so no new one is left and a declined
  // one returns. Declining "star 3" a second time takes it out and leaves "star 2".
  EXPECT_EQ(bed.stars.TryGetStarLevel(9, false, false)->levelId, "star 3") << "the one skipped last";
  bed.stars.SkipStarLevel(9, "star 3", "en");
  EXPECT_EQ(bed.stars.TryGetStarLevel(9, false, false)->levelId, "star 2") << "twice declined is for ever";
}

TEST(StarLevels, ABrokenOneIsRejectedAndItsJourneyLevelFollows) {
  JourneyTestBed bed(5);
  content::StarJourneyLevelsContainer stars;
  content::LevelLocalizationENContainer texts;
  auto& star = *stars.add_items();
  star.set_levelnumber(4);
  star.set_ciphertype("Letters");
  star.set_leveliden("broken star");
  auto& text = *texts.add_items();
  text.set_id("broken star");
  // These characters are not in the English alphabet, so the star level has an entry and a text
  // but can't be built.
  text.set_quoteshort("日本");
  bed.Fill<StarJourneyLevelsCollection>(stars);
  bed.Fill<LevelLocalizationENCollection>(texts);
  // Activated at level 1, the star level is what CreateCurrentLevel tries first. The failure
  // happens inside that call, so the state is checked after it.
  bed.stars.ActivateStarLevel(1, "broken star", "en");
  EXPECT_EQ(bed.journey.CreateCurrentLevel(false)->levelId, "level 1");
  EXPECT_EQ(bed.stars.TryGetStarLevelProgress("broken star")->state, StarLevelState::Rejected);
}

TEST(ActiveLevel, EventsNameTheLevelInPlayAndWhereTheJourneyWasThen) {
  JourneyTestBed bed(9);
  auto& analytics = bed.container.Resolve<IActiveLevelAnalytics>();
  const auto told = [&analytics] {
    // The caller's own "level type" must outlive the call, while "level" is filled in by it.
    AnalyticsParameters parameters = {{"level type", "mine"}};
    analytics.AddActiveLevelParameters(parameters);
    return std::pair(std::get<int64_t>(parameters["level"]), std::get<std::string>(parameters["level type"]));
  };
  EXPECT_EQ(told(), std::pair(int64_t{1}, std::string("mine")));
  auto& tracker = bed.container.Resolve<IActiveLevelDataTracker>();
  // Holds the journey position for the events of this level. The journey moves on to 2 below, yet
  // they go on reporting 1 until the data is reset.
  tracker.SetActiveLevelData("day 4", "daily challenge");
  bed.WinNext();
  EXPECT_EQ(told().first, 1);
  tracker.ResetActiveLevelData();
  EXPECT_EQ(told().first, 2);
}

}  // namespace
}  // namespace game
