#include "engine/platform/StandIn.h"
#include "engine/widgets/TextInput.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Loop;
using engine::Player;
using engine::StandIn;

// From the third level to a player with a face of their own.
class ProfileRun : public WholeGame {
 protected:
  ProfileRun() {
    StandIn::Reset();
    knownLessons = engine::ValuesOf<TutorialType>();
    std::erase(knownLessons, TutorialType::Profile);
  }
  void TearDown() override {
    if (!HasFailure()) return;
    for (const std::string& line : log.Lines()) std::puts(line.c_str());
  }

  // The lobby after the next levels of the journey, as it shows the last one won.
  void Win(int levels) {
    ILevelManager& manager = Service<ILevelManager>();
    for (int i = 0; i < levels; ++i)
      manager.CompleteLevel(manager.CreateLevelByType(LevelType::Basic, false)->levelType, 10);
    Service<ISceneTransitionService>()
        .Navigate(NavigationRoutes::LobbyScene, {{kGameResultParameter, GameResultData::Success(LevelType::Basic)}})
        .Forget();
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Lobby));
  }
  // Taps what is in a popup once it is there and still.
  static void Tap(const std::string& path) {
    ASSERT_TRUE(Reach(path, 10)) << path;
    Loop::RunFor(1);
    Player::Click(path);
    Loop::RunFor(0.6);
  }
  // The same in the cell of an item, which moves once it is won.
  void TapItem(const std::string& id, const std::string& button) {
    const std::shared_ptr<ProfileModel> item = Item(id);
    const std::string shelves = item->ItemType() == ProfileItemType::Frame ? "FrameShelves" : "CharacterShelves";
    auto items = Service<IProfileItemsRewardsProvider>().VisibleItems();
    std::erase_if(items, [&](const auto& other) { return other->ItemType() != item->ItemType(); });
    std::ranges::stable_sort(items, {}, [](const auto& one) {
      return std::make_tuple(!one->IsItemReceived(), one->IsItemReceived() ? one->ReceiptTimeStamp() : one->Priority());
    });
    const auto index = static_cast<int>(std::ranges::find(items, item) - items.begin());
    const engine::Rect& rect = Player::Find(shelves).Child(index / 3).Child(2 + index % 3).Find(button)->GetRect();
    Player::Press(rect.ToWorld(rect.Bounds().Center()));
    Loop::RunFor(0.6);
  }
  std::shared_ptr<ProfileModel> Item(const std::string& id) {
    for (const auto& item : Service<IProfileItemsRewardsProvider>().AllItems())
      if (item->Id() == id) return item;
    throw std::invalid_argument("There is no " + id);
  }
  int Count(const std::string& id) { return Service<IInventoryProvider>().CurrentInventory()->GetCount(id); }
  static bool WasTold(const std::string& what) {
    return std::ranges::any_of(StandIn::Calls(), [&](const auto& call) { return call.find(what) != call.npos; });
  }
};

TEST_F(ProfileRun, GivesThePlayerAFaceThatLasts) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_EQ(Service<ICharacterController>().CharacterID(), "walker");
  EXPECT_EQ(Service<IFrameController>().FrameID(), "wood");
  Win(3);
  ASSERT_TRUE(Reach("ProfileTutorialPopupView", 15));
  Loop::RunFor(1);
  Player::Shoot("run-profile-welcome");
  Tap("ProfileTutorialPopupView/Window/closeButton");
  Loop::RunFor(0.5);
  Player::Shoot("run-profile-portrait");
  Player::Press({540, 960});
  Loop::RunFor(1.5);
  Player::Shoot("run-profile-name-bubble");
  Tap("ProfileTutorialPopupView/closeButton");
  Loop::RunFor(1);
  Player::Shoot("run-profile-tabs-bubble");
  Tap("ProfileTutorialPopupView/closeButton");
  EXPECT_FALSE(Player::IsThere("ProfileTutorialPopupView"));
  EXPECT_TRUE(Player::IsThere("ProfilePopupView"));

  Tap("nicknameEditComponent/editButton");
  Player::Find("nicknameEditComponent/inputField").Get<engine::TextInput>()->SetText("Mara");
  Tap("nicknameEditComponent/saveButton");

  for (int i = 0; i < 3; ++i) TapItem("robot", "adsComponent");
  ASSERT_TRUE(Reach("ProfileRewardStatusPopupView", 5));
  Loop::RunFor(1.5);
  Player::Shoot("run-profile-robot-won");
  EXPECT_EQ(Count("robot"), 1);
  Tap("ProfileRewardStatusPopupView/Window/closeButton");
  EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView"));
  TapItem("robot", "itemButton");

  TapItem("queen", "purchaseComponent");
  ASSERT_TRUE(Reach("ProfileRewardStatusPopupView", 10));
  Loop::RunFor(1.5);
  Player::Shoot("run-profile-queen-bought");
  Tap("ProfileRewardStatusPopupView/Window/closeButton");
  EXPECT_EQ(Count("queen"), 1);
  EXPECT_TRUE(Item("queen")->IsItemReceived());

  StandIn::Script("Purchases.Buy", {R"("UserCancelled")"});
  Tap("framesToggle");
  TapItem("gold", "purchaseComponent");
  ASSERT_TRUE(Reach("ProfileRewardStatusPopupView", 10));
  Loop::RunFor(1.5);
  Player::Shoot("run-profile-gold-refused");
  Tap("ProfileRewardStatusPopupView/Window/closeButton");
  EXPECT_FALSE(Item("gold")->IsItemReceived());
  Player::Shoot("run-profile-frames");
  Tap("ProfilePopupView/Window/closeButton");
  Loop::RunFor(1);
  Player::Shoot("run-profile-lobby");
  for (const char* const change : {"character change", "name change", "item unlocked popup shown"})
    EXPECT_TRUE(WasTold(change)) << change;

  Win(2);
  ASSERT_TRUE(Reach("ProfileRewardStatusPopupView", 10)) << "the baker comes with the sixth level";
  Loop::RunFor(1.5);
  Player::Shoot("run-profile-baker");
  Tap("ProfileRewardStatusPopupView/Window/closeButton");
  Loop::RunFor(1);
  Player::Shoot("run-profile-badge");

  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(2);
  Player::Shoot("run-profile-again");
  EXPECT_EQ(Service<ICharacterController>().CharacterID(), "robot");
  EXPECT_EQ(Service<ICharacterController>().Nickname(), "Mara");
  for (const char* const id : {"walker", "robot", "queen", "baker"}) EXPECT_TRUE(Item(id)->IsItemReceived()) << id;
  EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView"));
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
