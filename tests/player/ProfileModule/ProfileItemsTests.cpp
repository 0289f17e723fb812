/*
 * Checks the life of profile items, that is avatars and frames, from the configured rows to the
 * player's inventory. Each row names a source such as levels, ads, purchases or gifts, and that
 * source decides when the item is won. Collecting grants the won items to the inventory at once
 * and then shows their popups one after another. The fixture can start the module again over the
 * same inventory and project services, which shows what survives a restart. Popups are only
 * recorded by a fake navigation and stay open until a test closes them.
 */
#include <regex>

#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IJourneyRewardProgression.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemSources.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemsService.h"
#include "game/player/ProfileModule/Feature/ProfileModuleGlobalInstaller.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "game/player/UserProfile/Feature/UserProfile.h"
#include "tests/GameModules.h"
#include "tests/base/NavigationModule/OpenPopups.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"

namespace game {
namespace {

using engine::StandIn;
using Texts = std::vector<std::string>;

// With single quotes in the metadata, which is a text of its own.
constexpr char kProfileRows[] = R"([
  {"id": "walker", "group": "Profile", "isActive": true, "sourceType": "journey",
   "metadata": "{'type': 'Avatar', 'priority': 1, 'unlocked': true, 'unlockLevel': 2}"},
  {"id": "sailor", "group": "ProfileAvatars", "isActive": true, "sourceType": "journey",
   "metadata": "{'type': 'AVATAR', 'unlockLevel': 5}"},
  {"id": "baker", "group": "Profile", "isActive": true, "sourceType": "journey",
   "metadata": "{'type': 'Avatar', 'unlockLevel': 3}"},
  {"id": "robot", "group": "Profile", "isActive": true, "sourceType": "ads", "metadata": "{'type': 'Avatar', 'ads': 3}"},
  {"id": "gold", "group": "Profile", "isActive": true, "sourceType": "pay", "metadata": "{'type': 'frame'}"},
  {"id": "diver", "group": "Profile", "isActive": true, "sourceType": "gift", "metadata": "{'type': 'Avatar'}"},
  {"id": "painter", "group": "Profile", "isActive": true, "sourceType": "daily",
   "metadata": "{'type': 'frames', 'unlockLevel': 5}"},
  {"id": "quick", "group": "Profile", "isActive": true, "sourceType": "ads", "metadata": "{'type': 'Frame'}"},
  {"id": "robot", "group": "Profile", "isActive": true, "sourceType": "gift", "metadata": "{'type': 'Frame'}"},
  {"id": "strange", "group": "Profile", "isActive": true, "sourceType": "luck", "metadata": "{'type': 'Frame'}"},
  {"id": "broken", "group": "Profile", "isActive": true, "sourceType": "ads", "metadata": "{"},
  {"id": "old", "group": "Profile", "isActive": false, "sourceType": "ads", "metadata": "{'type': 'Frame'}"},
  {"id": "other", "group": "Frames", "isActive": true, "sourceType": "ads", "metadata": "{'type': 'Frame'}"}
])";

// A catalogue that sells the golden frame.
struct GoldForSale final : IInAppProductStorage {
  GoldForSale() {
    auto gold = std::make_shared<ProductData>();
    // The key equals the id of the gold row, so that the item finds its product.
    gold->bundleKey = gold->bundleName = "gold";
    gold->productId = "product.gold";
    products = {gold};
  }
  Task<bool> Initialize(CancellationToken) override { return CompletedTask(true); }
  const std::vector<Product>& GetAllProducts() const override { return products; }
  Product TryGetByProductId(const std::string& id) const override {
    return id == "product.gold" ? products[0] : nullptr;
  }
  std::vector<Product> GetProductsByPlacement(const std::string&) const override { return products; }
  Product GetProductByBundleKey(const std::string& key) const override { return key == "gold" ? products[0] : nullptr; }
  std::vector<Product> products;
};

// Everything that outlives a start sits in project, inventory and navigation; everything that a
// start creates anew sits in game. Inventory and settings are set before Start, because the module
// reads them while it initializes.
class ProfileItems : public GameModules {
 protected:
  ProfileItems() {
    project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory);
    Configure("GameplaySettings", R"({"profileOpenLevel": 1})");
    // Turns each single quote into a backslash and a double quote, so that the metadata stays one
    // JSON string within the row: {'type': 'Frame'} becomes {\"type\": \"Frame\"}.
    Configure("RewardSourceCollection", std::regex_replace(kProfileRows, std::regex("'"), "\\\""));
    Start();
  }

  ~ProfileItems() override { Loop::Shutdown(); }  // whoever waits for a popup needs the navigation

  // The module as it is after a start of the program.
  void Start() {
    // The new child container replaces the last one, so the module's services are created afresh
    // while those of the project live on. Navigation and product storage are bound here, which
    // gives the module the test's own versions.
    game = project.CreateChild();
    game->Bind<INavigation>().ToInstance(navigation);
    game->Bind<IInAppProductStorage>().To<GoldForSale>().AsSingle();
    game->Install<ProfileModuleGlobalInstaller>();
    game->Resolve<IProfileService>().TryInitWithDefaultValues();
    Rewards().Initialize();
  }
  template <class T>
  T& Inside() {
    // The module keeps a container of its own, registered by name; services it doesn't offer to
    // the outside can be reached only through it.
    return game->Resolve<engine::Container>("ProfileModule").Resolve<T>();
  }
  IProfileItemsRewardsProvider& Rewards() { return game->Resolve<IProfileItemsRewardsProvider>(); }
  std::shared_ptr<ProfileModel> Item(const std::string& id) {
    return game->Resolve<IProfileItemsProvider>().GetItemById(id);
  }
  void WinLevels(int count) { project.Resolve<IJourneyProgressModel>().SetTotalCompleteLevels(count); }
  void TryToReceive(const std::string& id) {
    // Starts the attempt and drives the loop until it ends. An attempt that is still open after 10
    // seconds fails the test instead of hanging it.
    const Task<> attempt = Inside<ProfileItemsService>().TryReceiveItem(Item(id), {});
    EXPECT_TRUE(Loop::RunUntil([&] { return attempt.IsFinished(); }, 10));
    Loop::RunFor(0.1);  // the next ad is there
  }
  // What the next start of the program would find.
  int SavedProgress(const std::string& id) {
    const auto next = project.CreateChild();
    // A separate profile object has to load its data from storage, so it shows what was really
    // saved and not what the running game merely holds in memory. An item without a saved entry
    // gives 0, the same as one without progress.
    next->Bind<IUserProfile>().To<UserProfile>().AsSingle();
    IUserProfile& profile = next->Resolve<IUserProfile>();
    profile.Initialize();
    for (const auto& item : profile.Get<CharacterInfo>().itemsData)
      if (item->itemId == id) return item->progress;
    return 0;
  }
  // The items of all reward popups so far.
  Texts Shown() const {
    // Closed popups stay in the list, so the result is the full history in order of opening.
    Texts ids;
    for (const auto& popup : navigation.popups) ids.push_back(popup.parameters.Get(NavigationParams::ProfileItemId));
    return ids;
  }
  // Ends the wait of whoever opened the popup, then runs the loop briefly so that the next one in
  // the queue can open. At least one popup must have been opened before.
  void CloseLastPopup() {
    navigation.popups.back().closed.SetResult();
    Loop::RunFor(0.1);
  }

  // Declared before game and so destroyed after it, as the module uses both until its end.
  MemoryInventory inventory;
  OpenPopups navigation;
  std::shared_ptr<engine::Container> game;
};

TEST_F(ProfileItems, AreWonBySourcesOfTheirOwn) {
  Texts ids;
  for (const auto& item : Rewards().AllItems()) ids.push_back(item->Id());
  // Five rows are dropped: the second robot, whose id is taken, the unknown source, the metadata
  // that can't be parsed, the inactive row and the one of a foreign group. Both Profile and
  // ProfileAvatars count as groups of this module.
  EXPECT_EQ(ids, Texts({"walker", "sailor", "baker", "robot", "gold", "diver", "painter", "quick"}));

  WinLevels(4);
  Item("robot")->ProgressItem()->progress = 2;
  // A journey item opens at its level, so it needs one completed level fewer. For sailor that is 5
  // - 1 = 4, and with 4 completed its progress is 4 / 4 = 1. Progress isn't capped: walker has 4 /
  // (2 - 1) = 4. Without an ad count quick needs 0 ads and is won from the start. An unlock value
  // of -1 marks sources with nothing to count. Type names ignore case, but an unknown one such as
  // 'frames' gives None.
  const struct {
    const char* id;
    ProfileItemType type;
    bool isWon;
    const char* info;
    float progress;
    int unlockValue;
  } cases[] = {
      {"walker", ProfileItemType::Avatar, true, "4/2", 4, 1},
      {"sailor", ProfileItemType::Avatar, true, "4/5", 1, 4},
      {"robot", ProfileItemType::Avatar, false, "2/3", 2 / 3.0f, 3},
      {"gold", ProfileItemType::Frame, false, "", 0, -1},
      {"diver", ProfileItemType::Avatar, false, "", 0, -1},
      {"painter", ProfileItemType::None, false, "0/5", 0, 5},
      {"quick", ProfileItemType::Frame, true, "0/0", 1, 0},
  };
  for (const auto& [id, type, isWon, info, progress, unlockValue] : cases) {
    const ProfileModel& item = *Item(id);
    EXPECT_EQ(item.ItemType(), type) << id;
    EXPECT_EQ(item.IsPossibleToClaim(), isWon) << id;
    EXPECT_EQ(item.GetInfo().value_or(""), info) << id;
    EXPECT_FLOAT_EQ(item.GetProgress(), progress) << id;
    EXPECT_EQ(item.GetUnlockValue(), unlockValue) << id;
  }
  EXPECT_EQ(Rewards().VisibleItems().size(), Rewards().AllItems().size() - 1) << "a gift is a surprise";
}

TEST_F(ProfileItems, TheThirdAdBringsTheRobotOnce) {
  WinLevels(1);
  // Brings out what is already won at this level, so that the popups counted from here on belong
  // to the robot. The open popup isn't closed yet, and the robot's has to wait behind it.
  Rewards().CollectPendingRewardsAsync().Forget();
  const size_t before = Shown().size();
  bool hasCellSeenIt = false;
  // Asks for the item inside the callback: the flag turns true only if the item is marked as
  // received before the event is raised.
  const auto cell =
      Inside<ProfileItemsService>()
          .GetService(ProfileSourceType::Ads)
          .ItemUpdated.Subscribe([&](const std::string& id) { hasCellSeenIt = Item(id)->IsItemReceived(); });
  // The answers are used in this order: the second ad brings no reward, so three attempts count as
  // 2 of the 3 ads needed and a fourth attempt is necessary.
  StandIn::Script("AdMediation.rewarded", {"{}", R"({"isRewarded": false})", "{}"});
  StartAds();
  for (int i = 0; i < 3; ++i) TryToReceive("robot");
  EXPECT_FALSE(hasCellSeenIt) << "one ad could not be shown";
  EXPECT_EQ(SavedProgress("robot"), 2) << "the others count also if the game ends now";
  TryToReceive("robot");
  EXPECT_TRUE(hasCellSeenIt);
  EXPECT_EQ(inventory.GetCount("robot"), 1);
  EXPECT_TRUE(Item("robot")->IsNew());

  while (Shown().back() != "robot") CloseLastPopup();
  CloseLastPopup();
  // A repeated event for an item already received must neither grant it again nor open another
  // popup.
  Inside<ProfileItemsService>().GetService(ProfileSourceType::Ads).ItemUpdated.Raise("robot");
  EXPECT_EQ(inventory.GetCount("robot"), 1);
  EXPECT_EQ(Shown().size(), before + 1);

  // After a restart the full progress of 3 is still there, yet collecting doesn't announce the
  // robot a second time.
  Start();
  EXPECT_EQ(Item("robot")->ProgressItem()->progress, 3);
  Rewards().CollectPendingRewardsAsync().Forget();
  EXPECT_EQ(Shown().size(), before + 1);
}

TEST_F(ProfileItems, AreGrantedTogetherAndShownOneAfterAnother) {
  Rewards().CollectPendingRewardsAsync().Forget();
  EXPECT_TRUE(inventory.transactions.empty()) << "the profile is not open yet";

  WinLevels(2);
  const Task<> first = Rewards().CollectPendingRewardsAsync();
  // All three are in the inventory while the first popup is still open, so a player who quits now
  // loses nothing. Walker is marked as unlocked in its row and gets no popup.
  EXPECT_EQ(inventory.counts, (std::map<std::string, int32_t>{{"walker", 1}, {"baker", 1}, {"quick", 1}}));
  EXPECT_EQ(Shown(), Texts({"baker"})) << "nobody needs to be told of what they had from the start";
  EXPECT_EQ(navigation.popups.back().route, NavigationRoutes::ProfileRewardStatusPopup);

  WinLevels(4);
  // The second collection begins while the first still waits for its popups. It grants sailor
  // right away but shows it only after quick, the last popup of the first, is closed. Each task
  // finishes with its own last popup.
  const Task<> second = Rewards().CollectPendingRewardsAsync();
  EXPECT_EQ(inventory.GetCount("sailor"), 1);
  CloseLastPopup();
  EXPECT_EQ(Shown(), Texts({"baker", "quick"}));
  CloseLastPopup();
  EXPECT_TRUE(first.IsFinished());
  EXPECT_FALSE(second.IsFinished());
  EXPECT_EQ(Shown(), Texts({"baker", "quick", "sailor"}));
  CloseLastPopup();
  EXPECT_TRUE(second.IsFinished());
}

TEST_F(ProfileItems, AreStillGrantedAfterALobbyWasLeftUnderAPopup) {
  WinLevels(2);
  CancellationTokenSource lobby;
  Rewards().CollectPendingRewardsAsync(lobby.get_token()).Forget();
  // Cancels the first collection while its popup is open. It must give up its place in the queue,
  // or sailor would wait forever for a popup that nobody closes.
  lobby.request_stop();
  Loop::RunFor(0.1);
  WinLevels(4);
  Rewards().CollectPendingRewardsAsync().Forget();
  EXPECT_EQ(Shown().back(), "sailor");
}

TEST_F(ProfileItems, ThatCameFromElsewhereKeepTheirDate) {
  inventory.counts = {{"baker", 1}, {"diver", 1}};
  // The items were in the inventory before this start, so they are taken over as received but not
  // as new.
  Start();
  const int64_t date = Item("baker")->ReceiptTimeStamp();
  EXPECT_TRUE(Item("baker")->IsItemReceived());
  EXPECT_FALSE(Item("baker")->IsNew());
  EXPECT_TRUE(Item("diver")->IsVisible());
  Loop::RunFor(5);
  Start();
  // The date was saved at the first takeover. Five seconds later another start must read it back
  // and not set the current time.
  EXPECT_EQ(Item("baker")->ReceiptTimeStamp(), date);

  Rewards().RemoveItem("diver");
  EXPECT_FALSE(Item("diver")->IsVisible());
  // This time the gift arrives while the game runs, so the next collection finds it and marks it
  // as new, unlike the takeover at a start.
  inventory.counts["diver"] = 1;
  WinLevels(1);
  Rewards().CollectPendingRewardsAsync().Forget();
  EXPECT_TRUE(Item("diver")->IsVisible() && Item("diver")->IsNew());
}

TEST_F(ProfileItems, ArePaidOnceAlsoWhereThePaymentTakesDays) {
  WinLevels(1);
  auto& purchases = Inside<ProfileItemsPurchaseService>();
  EXPECT_TRUE(purchases.CanBuy(*Item("gold")));
  PurchaseDetails payment{"transaction", "gold", "uid", "product.gold", "reference", "", true};
  // A purchase in the history that has not ended yet blocks a second one for the same item.
  project.Resolve<IPurchaseHistoryService>().AddPurchaseToHistory(payment);
  EXPECT_FALSE(purchases.CanBuy(*Item("gold"))) << "the payment is under way";

  auto& lateEnds = project.Resolve<IDeferredPurchasesService>().OnDeferredPurchaseProcessed;
  // An end without a positive result gives nothing. Only the second event, raised with
  // processResult set, delivers the item, and exactly once.
  lateEnds.Raise(payment);
  EXPECT_FALSE(Item("gold")->IsItemReceived());
  payment.processResult = true;
  lateEnds.Raise(payment);
  EXPECT_TRUE(Item("gold")->IsItemReceived());
  EXPECT_EQ(inventory.GetCount("gold"), 1);
  EXPECT_EQ(std::ranges::count(Shown(), "gold"), 0) << "the store tells of it";
}

TEST_F(ProfileItems, GiveEveryNewPlayerAFace) {
  ICharacterController& character = project.Resolve<ICharacterController>();
  IFrameController& frame = project.Resolve<IFrameController>();
  EXPECT_EQ(character.CharacterID(), project.Resolve<ICharacterDatabase>().GetDefaultCharacterID());
  EXPECT_EQ(frame.FrameID(), frame.GetDefaultFrame().id);
  const std::string name = character.Nickname();
  // Eleven characters are the six of Banana and five more that follow.
  EXPECT_TRUE(name.size() == 11 && name.starts_with("Banana")) << name;

  // An id that the database doesn't know is replaced by the default one at the next start, while
  // the nickname, which is still good, stays.
  character.SetCurrentCharacterID("of another version");
  Start();
  EXPECT_EQ(character.CharacterID(), project.Resolve<ICharacterDatabase>().GetDefaultCharacterID());
  EXPECT_EQ(character.Nickname(), name);
}

TEST_F(ProfileItems, AreAnnouncedBesideTheRoad) {
  IJourneyRewardProgression& next = game->Resolve<IJourneyRewardProgression>();
  EXPECT_FALSE(next.IsActive());
  // The next item is the nearest one not yet won by levels. With 1 level completed that is baker
  // at level 3; with 2 baker is won and sailor at level 5 follows. After 4 nothing is left, which
  // gives 0 while the progression stays active. The painter's level 5 doesn't count, as its source
  // is another one.
  const struct { int completed, opensAt; } cases[] = {{1, 3}, {2, 5}, {3, 5}, {4, 0}};
  for (const auto& [completed, opensAt] : cases) {
    WinLevels(completed);
    EXPECT_TRUE(next.IsActive());
    EXPECT_EQ(next.OpenFromLevel(), opensAt) << completed;
  }
}

}  // namespace
}  // namespace game
