#include <gmock/gmock.h>

#include "engine/templates/Template.h"
#include "engine/widgets/Text.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/RewardsModule/Infrastructure/IRewardIconsProvider.h"
#include "game/player/RewardsModule/Infrastructure/IRewardPrefabProvider.h"
#include "game/player/RewardsModule/Infrastructure/IRewardsService.h"
#include "game/player/RewardsModule/Infrastructure/RewardBoxView.h"
#include "tests/GameModules.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"

namespace game {
namespace {

constexpr char kHint[] = "booster/openLetter";

class Rewards : public GameModules {
 protected:
  Rewards() { project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory); }

  MemoryInventory inventory;
};

TEST_F(Rewards, AreGrantedTogetherWhereTheyAreKnown) {
  IRewardsService& rewards = project.Resolve<IRewardsService>();
  inventory.Add(kHint, 0);
  inventory.Add("currency/xp", 7);
  inventory.Add("without a template", 0);
  EXPECT_TRUE(rewards.CollectRewards({{kHint, 2}, {"currency/xp", 3}, {"unknown", 1}}, "event"));
  ASSERT_EQ(inventory.transactions.size(), 1u);
  EXPECT_EQ(inventory.counts,
            (std::map<std::string, int32_t>{{kHint, 2}, {"currency/xp", 10}, {"without a template", 0}}));
  EXPECT_EQ(inventory.transactions[0][0].reason, "reward");

  // An event marks its chapter as paid when this is true.
  EXPECT_FALSE(rewards.CollectRewards({{"unknown", 1}, {"without a template", 1}}, "event"));
  EXPECT_TRUE(rewards.CollectRewards({}, "event"));
}

TEST_F(Rewards, AreShownWithTheirAmounts) {
  const auto views = project.Resolve<IRewardPrefabProvider>().GetRewards({{kHint, 3},
                                                                          {"currency/holiday", 25},
                                                                          {"currency/xp", 100},
                                                                          {"laurel1", 1},
                                                                          {"laurel2", 1},
                                                                          {"laurel3", 1},
                                                                          {"unknown", 1}});
  ASSERT_EQ(views.size(), 6u);
  EXPECT_EQ(views[0]->Owner().GetAllBelow<engine::Text>().at(0)->GetText(), "3");
  const auto paper = engine::Assets::Load<engine::Template>("PopupsCanvas")->Instantiate(project);
  for (size_t i = 0; i < views.size(); ++i) {
    views[i]->Owner().SetParent(paper);
    views[i]->GetRect().SetAnchoredPosition({i % 2 ? 220.f : -220.f, 500 - 480.f * static_cast<float>(i / 2)});
    views[i]->ShowShine(i % 2 == 0);
    views[i]->ShowRewardAmount(i < 3);
    views[i]->Show();
  }
  Loop::RunFor(0.6);
  engine::Player::Shoot("rewards");

  const Task<> claim = views[0]->ClaimAsync({});
  Loop::RunFor(0.3);
  EXPECT_FALSE(claim.IsFinished());
  Loop::RunFor(0.3);
  EXPECT_TRUE(claim.IsFinished());
}

TEST_F(Rewards, ComeOutOfTheirBox) {
  const auto screen = engine::Instantiate(project, engine::Assets::Load<SceneObject>("PopupsCanvas"));
  engine::Instantiate(project, engine::Assets::Load<SceneObject>("Popups/Parts/RewardBackground"), screen);
  const auto box = engine::Instantiate(project, engine::Assets::Load<RewardBoxView>("Popups/Parts/RewardBox"), screen);
  const auto views = project.Resolve<IRewardPrefabProvider>().GetRewards({{kHint, 5}, {"laurel2", 1}});
  box->AddRewardViews(views);
  Loop::RunFor(0.1);
  engine::Player::Shoot("reward-box");
  EXPECT_FALSE(views[0]->IsActive());

  const Task<> opening = box->UnboxAsync({});
  EXPECT_TRUE(Loop::RunUntil([&] { return opening.IsFinished(); }));
  engine::Player::Shoot("reward-box-open");
  EXPECT_TRUE(views[1]->IsActive());

  const Task<> claim = box->PlayRewardsClaimAnimationAsync({});
  EXPECT_FALSE(claim.IsFinished());
  EXPECT_TRUE(Loop::RunUntil([&] { return claim.IsFinished(); }));
}

TEST_F(Rewards, HaveIconsOnceTheyAreLoaded) {
  IRewardIconsProvider& icons = project.Resolve<IRewardIconsProvider>();
  EXPECT_FALSE(icons.GetRewardIcon(kHint));
  Loop::RunFor(0.1);
  EXPECT_TRUE(icons.GetRewardIcon(kHint));
  EXPECT_FALSE(icons.GetRewardIcon("unknown"));
}

}  // namespace
}  // namespace game
