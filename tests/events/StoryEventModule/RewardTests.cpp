/*
 * Checks what a story event pays: for won chapters, leftover finds, the letters of ordinary levels
 * and the finished tutorial. The fixture starts a small holiday fair, empties the inventory and
 * works with the services that the project resolves. The tests win levels, let Give run the loop
 * and compare the counts in the inventory. The last test does the same for a plain story, with a
 * reward service it builds itself.
 */
#include "game/events/StoryEventModule/Feature/Rewards/HolidayStoryEventRewardService.h"
#include "game/events/StoryEventModule/Feature/Rewards/StoryEventRewardService.h"
#include "game/player/UserProfile/Infrastructure/UserData.h"
#include "tests/Calls.h"
#include "tests/events/SmallEvents.h"

namespace game {
namespace {

// What players get, with the services that the game itself has.
class EventRewards : public SmallEvents {
 protected:
  EventRewards() {
    PlaySmallFair(project);
    // The keys exist already, so the assignment inserts nothing and the iteration stays valid.
    for (const auto& [id, count] : inventory.counts) inventory.counts[id] = 0;
  }
  int Lamps() { return inventory.counts["booster/openLetter"]; }
  int Finds() { return inventory.counts["currency/holiday"]; }
  void WinEventLevels(int levels) {
    for (int i = 0; i < levels; ++i)
      project.Resolve<IStoryEventLevelService>(StoryEventType::Holiday).CompleteActiveLevel();
  }
  // The popups are not there; whoever waits for one goes on.
  void Give() {
    // Has to outlive the loop run, because GiveRewards is not awaited and goes on there.
    const engine::LogCapture missingPopups;
    rewards.GiveRewards({}).Forget();
    Loop::RunFor(0.5);
  }

  IHolidayStoryEventService& fair = project.Resolve<IHolidayStoryEventService>();
  IHolidayStoryEventRewardService& rewards = project.Resolve<IHolidayStoryEventRewardService>();
};

TEST_F(EventRewards, EachChapterIsPaidOnceAndLeftoversBecomeLamps) {
  Give();
  EXPECT_EQ(Lamps(), 0);
  WinEventLevels(2);
  Give();
  Give();
  EXPECT_EQ(Lamps(), 1);
  inventory.counts["currency/holiday"] = 35;
  WinEventLevels(1);
  EXPECT_TRUE(rewards.HasUnclaimedRewards());
  Give();
  EXPECT_EQ(Lamps(), 1 + 2 + 4);  // 3.5 lamps make 4
  EXPECT_EQ(Finds(), 0);
  EXPECT_FALSE(rewards.HasUnclaimedRewards());
}

TEST_F(EventRewards, LeftoversAreWorthMoreToWhoHasPaidAndNothingWhereTheyHaveNoEnd) {
  // 35 finds are 3.5 lamps at ten for a lamp, rounded up to 4. Whoever has paid gets a lamp for
  // 2.5 finds, which makes 14, and unlimited finds bring nothing.
  const struct {
    bool isPaying, hasUnlimited;
    int lamps;
  } cases[] = {{false, false, 4}, {true, false, 14}, {true, true, 0}};
  for (const auto& [isPaying, hasUnlimited, lamps] : cases) {
    PlaySmallFair(project, {}, 3);
    project.Resolve<IUserProfile>().Change<UserData>(
        [isPaying = isPaying](UserData& data) { data.payingData.isPayingUser = isPaying; });
    inventory.counts = {
        {"booster/openLetter", 0}, {"currency/holiday", 35}, {"holiday/unlimitedCurrency", hasUnlimited}};
    Give();
    EXPECT_EQ(Lamps(), 1 + 2 + lamps);
    fair.EndEvent();
    EXPECT_EQ(inventory.counts["holiday/unlimitedCurrency"], 0) << "the next holiday is not free";
  }
}

TEST_F(EventRewards, WhatNobodyCameForIsPaidAtTheEnd) {
  inventory.counts["currency/holiday"] = 4;
  WinEventLevels(3);
  // Pays within the call, as no loop runs before the checks: 1 + 2 for the chapters, and 4 finds
  // are 0.4 lamps, rounded up to 1.
  fair.EndEvent();
  EXPECT_EQ(Lamps(), 3 + 1);
  EXPECT_EQ(Finds(), 0);
}

TEST_F(EventRewards, EveryWonLevelBringsWhatLayOnItsLetters) {
  ILevelManager& levels = project.Resolve<ILevelManager>();
  levels.LevelCompleted.Raise(LevelType::Basic);
  levels.LevelCompleted.Raise(LevelType::HolidayStoryEvent);
  EXPECT_EQ(Finds(), 3);
  WinEventLevels(3);
  levels.LevelCompleted.Raise(LevelType::Basic);
  EXPECT_EQ(Finds(), 3);
}

TEST_F(EventRewards, TheLessonsBringAGiftOnce) {
  const engine::LogCapture missingPopups;
  // Both calls are made before the loop runs on, and 10 finds are one gift.
  for (int i = 0; i < 2; ++i) rewards.GiveRewardsForTutorialComplete({}).Forget();
  Loop::RunFor(0.5);
  EXPECT_EQ(Finds(), 10);
}

TEST_F(EventRewards, AWholeStoryIsPaidOnceWhateverHappens) {
  StartStory();
  Begin(*story);
  // Each call builds a new service, as a restart would, and reads story anew, so it works with
  // what the last StartStory left. The lamps add up from call to call: a 3 that stays 3 means that
  // nothing was paid twice.
  const auto give = [this](bool ends) {
    const engine::LogCapture missingPopups;
    const auto service = std::make_shared<StoryEventRewardService>(
        *story, project.Resolve<IUserProfile>(), project.Resolve<IRewardsService>(), project.Resolve<INavigation>(),
        project.Resolve<IGiftActivityAnalytics>());
    service->Initialize();
    ends ? story->EndEvent() : service->GiveRewards({}).Forget();
    Loop::RunFor(0.5);
    return Lamps();
  };
  EXPECT_EQ(give(false), 0);
  for (int level = 0; level < 3; ++level) story->CompleteActiveLevel();
  StartStory();  // the game was killed before anybody could pay
  EXPECT_EQ(give(false), 3);
  StartStory();
  EXPECT_EQ(give(false), 3);
  EXPECT_EQ(give(true), 3);
}

}  // namespace
}  // namespace game
