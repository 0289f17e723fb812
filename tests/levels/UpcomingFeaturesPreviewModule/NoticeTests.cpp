#include "game/levels/UpcomingFeaturesPreviewModule/Feature/JourneyNotificationModuleGlobalInstaller.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IUpcomingFeaturesNotificationProgressionHandler.h"
#include "tests/levels/JourneyCoreModule/JourneyTestBed.h"

namespace game {
namespace {

// Level 4 has the first picture and the first single locker, and level 8 is the first hard one.
struct Notices : testing::Test, JourneyTestBed {
  Notices() : JourneyTestBed(12) {
    SetLevels(12, [](auto& level) {
      if (level.levelnumber() >= 4) level.add_mechanics("SingleLocker");
      if (level.levelnumber() == 4) level.add_mechanics("Pictures");
      if (level.levelnumber() == 8) level.set_leveltype("Hard");
    });
    container.Install<JourneyNotificationModuleGlobalInstaller>();
    SetSettings(R"({"lockOneMechanic": 1, "picturesMechanic": 1, "nextFeatureIndicator": 1,
                    "nextFeatureIndicatorMaxLevelGap": 4})");
    content::JourneyNotificatorContainer switches;
    for (const char* id : {"singleLocker", "Picture", "hard", "star", "levelReward"}) {
      auto& notice = *switches.add_items();
      notice.set_id(id);
      notice.set_isactive(true);
    }
    Fill<JourneyNotificatorCollection>(switches);
  }
  void Reward(int level) {
    content::LevelRewardContainer rewards;
    auto& reward = *rewards.add_items();
    reward.set_level(level);
    reward.set_isactive(true);
    Fill<LevelRewardCollection>(rewards);
  }
  // What is announced to somebody who has completed so many levels.
  std::string After(int completed) {
    journey.SetTotalCompletedLevels(completed);
    const auto next =
        container.Resolve<IUpcomingFeaturesNotificationProgressionHandler>().GetSubsequentFeatureData(false);
    return next ? next->id + " " + std::to_string(next->openFromLevel) : "nothing";
  }
};

TEST_F(Notices, TellTheNextNewThingThatIsNear) {
  EXPECT_EQ(After(0), "star 3");
  stars.SkipStarLevel(3, "star 1", "en");
  EXPECT_EQ(After(0), "singleLocker 4") << "the star levels are known now";
  EXPECT_EQ(After(3), "hard 8");
  EXPECT_EQ(After(8), "nothing");
}

TEST_F(Notices, OfSeveralAtOneLevelAStarLevelComesFirst) {
  Reward(3);
  EXPECT_EQ(After(0), "star 3");
}

TEST_F(Notices, OfSeveralAtOneLevelARewardComesBeforeAMechanic) {
  stars.SkipStarLevel(3, "star 1", "en");
  Reward(4);
  EXPECT_EQ(After(0), "levelReward 4");
}

TEST_F(Notices, ALevelFurtherAwayThanTheSettingsSayIsNotAnnounced) {
  stars.SkipStarLevel(3, "star 1", "en");
  SetSettings(R"({"lockOneMechanic": 1, "nextFeatureIndicatorMaxLevelGap": 2})");
  EXPECT_EQ(After(0), "nothing");
  EXPECT_EQ(After(1), "singleLocker 4");
}

}  // namespace
}  // namespace game
