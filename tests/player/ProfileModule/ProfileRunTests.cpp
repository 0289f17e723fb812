#include "engine/platform/StandIn.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Player;
using engine::StandIn;

// Items of the profile on their way from the road and the store to the player.
class ProfileRun : public WholeGame {
 protected:
  ProfileRun() { knownLessons = engine::ValuesOf<TutorialType>(); }
  // The lobby after so many levels, as it shows the last one won.
  void Win(int levels) {
    WinLevels(levels);
    EnterLobbyAfterWin();
    Loop::RunFor(2);
  }
  static void Tap(const std::string& path) {
    Player::Click(path);
    Loop::RunFor(1);
  }
  // Waits for the popup about an item, and leaves it.
  static void SeeReward(const std::string& picture) {
    ASSERT_TRUE(Reach("ProfileRewardStatusPopupView", 10)) << picture;
    Loop::RunFor(1.5);
    Player::Shoot(picture);
    Tap("ProfileRewardStatusPopupView/Window/closeButton");
  }
  // Whether a service was told of something in these words.
  static bool WasTold(const Lines& words) {
    return std::ranges::any_of(StandIn::Calls(), [&](const std::string& call) {
      return std::ranges::all_of(words, [&](const std::string& word) { return call.find(word) != call.npos; });
    });
  }
  bool IsOwned(const std::string& id) {
    const auto& items = Service<IProfileItemsRewardsProvider>().AllItems();
    const auto item = std::ranges::find(items, id, &ProfileModel::Id);
    return (*item)->IsItemReceived() && Service<IInventoryProvider>().CurrentInventory()->GetCount(id) == 1;
  }
};

TEST_F(ProfileRun, WhatWasBoughtOrWonIsThereAlsoTheNextDay) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Win(3);
  EXPECT_TRUE(IsOwned("walker") && IsOwned("wood"));
  EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView"));

  Tap("profileButtonView/button");
  Tap("purchaseComponent/button");
  SeeReward("run-queen-bought");
  EXPECT_TRUE(IsOwned("queen"));
  EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView")) << "one popup is enough";
  Player::Shoot("run-queen-there");
  const engine::Rect& queen = Player::Find("CharacterShelves").Child(0).Child(3).Find("itemButton")->GetRect();
  Player::Press(queen.ToWorld(queen.Bounds().Center()));

  StandIn::Script("Purchases.Buy", {R"("UserCancelled")", R"("Defer")"});
  causedErrors = {"Failure reason: UserCancelled"};
  Tap("framesToggle");
  Tap("purchaseComponent/button");
  SeeReward("run-gold-refused");
  EXPECT_FALSE(IsOwned("gold"));
  Tap("purchaseComponent/button");
  ASSERT_TRUE(Reach("StorePurchaseDeferredPopupView", 10));
  Tap("continueButton");
  Player::Shoot("run-gold-deferred");
  Tap("purchaseComponent/button");
  EXPECT_EQ(Service<IUserProfile>().Get<StoreGeneralData>().purchasesHistory.size(), 1u) << "it is being paid";
  Tap("ProfilePopupView/Window/closeButton");
  SeeReward("run-gold-paid");
  EXPECT_TRUE(IsOwned("gold"));
  EXPECT_TRUE(WasTold({"character change", "walker", "queen"}));
  EXPECT_TRUE(WasTold({"item unlocked popup shown", "frame", "gold", "inapp"}));

  Win(3);
  SeeReward("run-baker-won");
  EXPECT_TRUE(IsOwned("baker"));
  Player::Shoot("run-new-item-in-lobby");

  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(3);
  EXPECT_EQ(Service<ICharacterController>().CharacterID(), "queen");
  for (const char* const id : {"walker", "wood", "queen", "gold", "baker"}) EXPECT_TRUE(IsOwned(id)) << id;
  EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(ProfileRun, LatePurchasesAndRewardsOfTheRoadWaitForEachOther) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Win(3);
  StoreGeneralData store = Service<IUserProfile>().Get<StoreGeneralData>();
  for (const std::string id : {"queen", "gold"})
    store.purchasesHistory.push_back({"transaction " + id, id, "", "", "payment " + id, "", true, true, true});
  Service<IUserProfile>().Set(std::move(store));
  ASSERT_TRUE(Reach("ProfileRewardStatusPopupView", 10));

  WinLevels(3);
  Service<IProfileItemsRewardsProvider>().CollectPendingRewardsAsync().Forget();
  SeeReward("run-late-queen");
  SeeReward("run-baker-after-queen");
  SeeReward("run-late-gold");
  for (const char* const id : {"queen", "baker", "gold"}) EXPECT_TRUE(WasTold({"item unlocked popup shown", id})) << id;
}

TEST_F(ProfileRun, APurchaseWaitsForARewardThatItBringsAlong) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Win(3);
  WinLevels(3);
  Tap("profileButtonView/button");
  Tap("purchaseComponent/button");
  SeeReward("run-baker-before-queen");
  SeeReward("run-queen-after-baker");
  for (const char* const id : {"baker", "queen"}) EXPECT_TRUE(WasTold({"item unlocked popup shown", id})) << id;
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
