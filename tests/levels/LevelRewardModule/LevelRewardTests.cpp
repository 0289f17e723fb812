/*
 * Checks that the reward for a won level is first kept as pending in the profile and is paid into
 * the inventory when it is collected, once. Rewards adds a child container with the reward service
 * to the journey bed, so that WinNext can earn a reward and Collect can pay it. The profile links
 * two beds, which is how a restart of the game is played through.
 */
#include "game/levels/LevelRewardModule/Feature/LevelRewardService.h"
#include "tests/base/NavigationModule/OpenPopups.h"
#include "tests/levels/JourneyCoreModule/JourneyTestBed.h"

namespace game {
namespace {

struct NoGiftAnalytics final : IGiftActivityAnalytics {
  void SendGiftClaimedEvent(GiftPlacement, const AnalyticsParameters&) override {}
};

// The second level brings two lamps in two lines, the first one none any more.
struct Rewards : JourneyTestBed {
  explicit Rewards(std::shared_ptr<MemoryProfile> player = std::make_shared<MemoryProfile>())
      : JourneyTestBed(5, std::move(player)) {
    module->Bind<INavigation>().ToInstance(navigation);
    module->Bind<IGiftActivityAnalytics>().To<NoGiftAnalytics>().AsSingle();
    module->Bind<LevelRewardAnalytics>().AsSingle();
    module->Bind<LevelRewardService>().AsSingle();
    content::LevelRewardContainer items;
    for (const int level : {1, 2}) {
      auto& item = *items.add_items();
      item.set_id(level == 2 ? "second" : "first");
      // Level 1 has an entry too, but an inactive one, so winning it must pay nothing.
      item.set_isactive(level == 2);
      item.set_level(level);
      for (int i = 0; i < 2; ++i) {
        auto& line = *item.add_rewards();
        line.set_itemid("booster/openLetter");
        line.set_amount(1);
      }
    }
    Fill<LevelRewardCollection>(items);
    // The container builds the service from the bindings above, so they have to be in place before
    // this call.
    service = &module->Resolve<LevelRewardService>();
    service->Initialize();
  }
  int Lamps() const { return inventory.GetCount("booster/openLetter"); }
  // The task is not awaited. Collect can return while a popup is still open, which lets a test
  // start a second collection in between.
  void Collect() { service->CollectPendingRewards(LevelRewardPlacement::Lobby, {}).Forget(); }

  const std::shared_ptr<engine::Container> module = container.CreateChild();
  OpenPopups navigation;
  LevelRewardService* service = nullptr;
};

TEST(LevelRewards, AWonLevelPaysOnceAlsoAfterAKill) {
  Rewards bed;
  bed.WinNext();
  bed.Collect();
  EXPECT_EQ(bed.Lamps(), 0);
  bed.WinNext();
  EXPECT_EQ(bed.Lamps(), 0) << "it is earned, and paid where the player sees it";

  // A new bed on the old profile finds the reward still pending: two lines of one lamp each, paid
  // together with a single popup.
  Rewards again(bed.profile);
  again.Collect();
  EXPECT_EQ(again.Lamps(), 2);
  EXPECT_EQ(again.navigation.popups.size(), 1u);
  again.Collect();
  EXPECT_EQ(again.Lamps(), 2);
}

TEST(LevelRewards, TwoCollectionsAtOncePayEachRewardOnce) {
  Rewards bed;
  LevelRewardData pending;
  // "second" pays 2 and "third" pays 1. "unknown" has no entry in the content, so it can't be paid
  // and has to stay pending instead of being dropped.
  for (const char* id : {"unknown", "second", "third"}) pending.AddPendingReward(id);
  bed.profile->Set(pending);
  content::LevelRewardContainer items;
  auto& item = *items.add_items();
  item.set_id("third");
  auto& line = *item.add_rewards();
  line.set_itemid("booster/openLetter");
  line.set_amount(1);
  bed.Fill<LevelRewardCollection>(items);
  bed.Collect();
  // Starts while the popups of the first collection are still open, and must not pay the same ids
  // again.
  bed.Collect();
  for (auto& popup : bed.navigation.popups) popup.closed.SetResult();
  EXPECT_EQ(bed.Lamps(), 3) << "two and one";
  EXPECT_EQ(bed.profile->Get<LevelRewardData>().pendingRewardIds, std::vector<std::string>({"unknown"}));
}

}  // namespace
}  // namespace game
