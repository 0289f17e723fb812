#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "tests/events/SmallEvents.h"

namespace game {
namespace {

class EventLevels : public SmallEvents {
 protected:
  EventLevels() {
    Configure("LevelLocalizationENCollection", R"([
        {"id": "fair-1", "quoteShort": "One", "quoteFull": "One", "cipherIndices": [0], "copyright": "Me"},
        {"id": "fair-2", "quoteShort": "Two", "quoteFull": "Two", "cipherIndices": [0], "copyright": "Me"}])");
    Configure("HolidayStoryEventLevelsCollection", R"([
        {"id": "fair-1", "levelNumber": 1, "cipherType": "Numbers", "levelIdEn": "fair-1"},
        {"id": "fair-2", "levelNumber": 2, "cipherType": "Numbers", "levelIdEn": "fair-2"}])");
    Configure("GlobalJourneyLevelsCollection", R"([
        {"id": "4", "levelNumber": 4, "levelType": "Basic", "cipherType": "Numbers", "levelIdEn": "fair-1"}])");
    PlaySmallFair(project);
  }
  std::string Price(int balance) {
    int price = -1;
    const bool canStart =
        levels.CanStartCurrentLevel(*project.Resolve<IHolidayStoryEventService>().ActiveHolidayEvent(), balance, price);
    return std::to_string(price) + (canStart ? "" : "!");
  }

  IHolidayStoryEventLevelManager& levels = project.Resolve<IHolidayStoryEventLevelManager>();
};

TEST_F(EventLevels, AreLeftContinuedAndWon) {
  EXPECT_EQ(levels.GetActiveLevelId(), "fair-1");
  EXPECT_EQ(levels.CreateCurrentLevel(true)->levelId, "fair-1");
  EXPECT_TRUE(levels.IsLevelInProgress());
  const auto level = levels.LoadCurrentLevel();
  EXPECT_EQ(level->levelId, "fair-1");
  EXPECT_EQ(level->levelNumber, 4);  // that of the journey
  levels.RestartLevel();
  EXPECT_EQ(levels.CurrentLevelAttempts(), 2);
  EXPECT_TRUE(levels.LoadCurrentLevel()->paidEntry);
  levels.CompleteLevel(3);
  EXPECT_FALSE(levels.IsLevelInProgress());
  EXPECT_EQ(levels.CurrentLevelAttempts(), 0);
  EXPECT_EQ(levels.TotalLevelsAttempts(), 2);
  EXPECT_EQ(levels.GetActiveLevelId(), "fair-2");
}

TEST_F(EventLevels, HaveTheirPriceUntilTheyAreBegun) {
  EXPECT_EQ(Price(0), "0");
  levels.CreateCurrentLevel(false);
  levels.CompleteLevel(0);
  EXPECT_EQ(Price(3), "4!");
  EXPECT_EQ(Price(4), "4");
  levels.SetNextLevelPaid();
  EXPECT_EQ(Price(0), "0") << "and the game was killed before the level began";
  levels.CreateCurrentLevel(false);
  EXPECT_EQ(Price(0), "0");
  levels.OnReturnToLobby();
  EXPECT_FALSE(levels.IsLevelInProgress());
  EXPECT_EQ(Price(0), "0") << "it begins anew, and is paid";
  levels.CompleteLevel(0);
  EXPECT_EQ(Price(5), "6!");
  inventory.counts["holiday/unlimitedCurrency"] = 1;
  EXPECT_EQ(Price(0), "6");
  levels.CompleteLevel(0);
  EXPECT_EQ(Price(99), "0!");  // there is none left
}

}  // namespace
}  // namespace game
