/*
 * Plays through the profile popup and the reward popup as a player would, with the configuration
 * files that the game ships. The fixture loads those files, sets the language and initializes the
 * profile services; the tests then open a popup by its route, click and type, and compare the
 * screen with the stored character, frame and nickname. Pictures are taken at the moments worth
 * looking at. The loop has to run after each action, since animations and popups advance only with
 * it.
 */
#include <nlohmann/json.hpp>

#include "content/Messages.h"
#include "engine/widgets/Text.h"
#include "engine/widgets/TextInput.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"
#include "game/shop/StoreModule/Infrastructure/StoreItem.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/GameModules.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"

namespace game {
namespace {

using engine::Player;
using engine::StandIn;

// The profile's popups with the characters and frames that the game ships.
class ProfileScreen : public GameModules {
 protected:
  ProfileScreen() {
    // The player owns the avatar and the frame that are worn at the start, and nothing else.
    inventory.counts = {{"walker", 1}, {"wood", 1}};
    project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory);
    for (const char* const config :
         {"LocalizationCollection", "RewardSourceCollection", "GameplaySettings", "BadWordsCollection"}) {
      const std::string file = std::string(kContentFolder) + "/config/" + config + ".json";
      auto rows = nlohmann::json::parse(engine::Files::Read(file).value());
      // The files hold the metadata as nested JSON, but the game expects a text, so it is written
      // out into a string. A file that is a single object yields its values here, which may be
      // plain numbers; the check skips those.
      for (auto& row : rows)
        if (row.is_object() && row.contains("metadata")) row["metadata"] = row["metadata"].dump();
      Configure(config, rows.dump());
    }
    // Created after the texts are configured. The fixture keeps the pointer, because the
    // localization service is handed only the object itself.
    provider = project.Create<LocalizationProvider>();
    Service<IL12>().SetLocalizationProvider(*provider);
    Service<IL12>().TrySetLocalization("en");
    Service<IProfileService>().TryInitWithDefaultValues();
    Service<IProfileItemsRewardsProvider>().Initialize();
  }

  template <class T>
  T& Service() {
    return project.Resolve<T>();
  }
  // The task of the navigation isn't awaited. Running the loop for 0.6 seconds gives the popup
  // time to open before a test touches it.
  void Open(const Route& route, RouteParameters parameters = {}) {
    Service<INavigation>().Navigate(route, std::move(parameters)).Forget();
    Loop::RunFor(0.6);
  }
  void CloseProfile() {
    Player::Click("ProfilePopupView/Window/closeButton");
    Loop::RunFor(0.5);
  }
  // The cell in which an item stands: the n-th of its tab.
  static SceneObject& Cell(const std::string& tab, int index) {
    // A shelf holds three cells, which come after two other children. Index 4, for example, is on
    // shelf 4 / 3 = 1 as child 2 + 4 % 3 = 3.
    return Player::Find(tab + "Shelves").Child(index / 3).Child(2 + index % 3);
  }
  // Presses the centre of the part in world coordinates. All cells have a button of the same name,
  // so the search starts from the given object and not from the whole screen.
  static void Tap(SceneObject& object, const std::string& path) {
    const engine::Rect& rect = object.Find(path)->GetRect();
    Player::Press(rect.ToWorld(rect.Bounds().Center()));
    Loop::RunFor(0.2);
  }
  static std::string TextAt(const std::string& path) { return Player::Find(path).Get<engine::Text>()->GetText(); }

  MemoryInventory inventory;
  std::shared_ptr<LocalizationProvider> provider;
};

TEST_F(ProfileScreen, KeepsWhatIsWornInTheEnd) {
  // Makes the second item, the baker, available before the popup is built; the third stays locked.
  Service<IProfileItemsRewardsProvider>().AllItems()[1]->SetAsReceived();
  Open(NavigationRoutes::ProfilePopup);
  Player::Shoot("profile-new-player");
  Tap(Cell("Character", 1), "itemButton");
  EXPECT_EQ(Service<ICharacterController>().CharacterID(), "walker") << "the player is only trying it on";
  Loop::RunFor(1.5);
  Player::Shoot("profile-baker");
  // Tapping a locked cell shows a hint and leaves the choice alone, so closing the popup stores
  // the baker and not this one.
  Tap(Cell("Character", 2), "itemButton");
  Player::Shoot("profile-hint");
  EXPECT_TRUE(Player::IsThere("tailTop"));
  CloseProfile();
  EXPECT_EQ(Service<ICharacterController>().CharacterID(), "baker");
}

TEST_F(ProfileScreen, TakesNamesThatOthersMayRead) {
  Open(NavigationRoutes::ProfilePopup);
  engine::TextInput& input = *Player::Find("nicknameEditComponent/inputField").Get<engine::TextInput>();
  const std::string first = Service<ICharacterController>().Nickname();
  Player::Click("nicknameEditComponent/editButton");
  // Blanks at both ends are cut before the check, the no-break space included, so "M " has a
  // single character and is too short. Refused names leave the old one in place, which is why
  // those cases come before Mara. Longer names are cut to 11 characters: "Mara the Third" becomes
  // "Mara the Th". In the last case two signs become three stars, as many as they have UTF-16
  // units: two for the emoji and one for the other.
  const struct {
    std::string written, name, complaint;
  } cases[] = {
      {"", first, "Please enter a name."},
      {"  \u00A0 ", first, "Please enter a name."},
      {"M ", first, "This name is too short."},
      {"idiot ", first, "Please choose another name."},
      {" Mara ", "Mara", ""},
      {"Mara the Third", "Mara the Th", ""},
      {"Mara \U0001F600\u1200", "Mara ***", ""},
  };
  for (const auto& [written, name, complaint] : cases) {
    // After a refusal the field stays open with its save button; after a success it is closed and
    // must be opened again.
    if (!Player::IsThere("saveButton")) Player::Click("nicknameEditComponent/editButton");
    // Clears what the last case left behind, so that it can't mix with the new name.
    input.SetText("");
    Player::Write(written);
    Player::Click("nicknameEditComponent/saveButton");
    Loop::RunFor(0.1);
    EXPECT_EQ(Service<ICharacterController>().Nickname(), name) << written;
    // A missing complaint counts as an empty text, so the cases with a good name also check that
    // the earlier complaint is gone.
    EXPECT_EQ(Player::IsThere("Complaint") ? TextAt("Complaint/tooltipText") : "", complaint) << written;
    if (written == "M ") Player::Shoot("profile-name-refused");
  }
  Player::Shoot("profile-named");
}

TEST_F(ProfileScreen, ShowsTheFramesOnTheirStrings) {
  Open(NavigationRoutes::ProfilePopup);
  Tap(Player::Find("ProfilePopupView"), "Window/Tabs/framesToggle");
  Tap(Cell("Frame", 1), "itemButton");
  EXPECT_TRUE(Player::IsThere("tailTop")) << "it can't be put on yet";
  Player::Shoot("profile-locked-frames");
  CloseProfile();
  EXPECT_EQ(Service<IFrameController>().FrameID(), "wood");
  // Sets both the count in the inventory and the item's own state, so that the two agree when the
  // popup is opened again and shows every item as owned.
  for (const auto& item : Service<IProfileItemsRewardsProvider>().AllItems()) {
    inventory.counts[item->Id()] = 1;
    item->SetAsReceived();
  }
  Open(NavigationRoutes::ProfilePopup);
  Player::Shoot("profile-all-characters");
  Tap(Player::Find("ProfilePopupView"), "Window/Tabs/framesToggle");
  Player::Shoot("profile-all-frames");
}

TEST_F(ProfileScreen, HandsOverWhatWasWon) {
  for (const char* const item : {"stargazer", "leaf"}) {
    Open(NavigationRoutes::ProfileRewardStatusPopup, {{NavigationParams::ProfileItemId, item}});
    Loop::RunFor(1.5);
    Player::Shoot(std::string("profile-won-") + item);
    Player::Click("closeButton");
    // A quarter of a second after the click the item is still on its flight, which the picture is
    // meant to catch; a second later the popup must be gone.
    Loop::RunFor(0.25);
    Player::Shoot(std::string("profile-won-flies-") + item);
    Loop::RunFor(1);
    EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView"));
  }
}

TEST_F(ProfileScreen, ARefusedPurchaseBringsNothingNew) {
  int newItems = 0;
  // This event ends the flight of a won item. A refused purchase has nothing to fly, so closing
  // its popup must not raise it.
  const auto listening = Service<IProfileService>().RewardFlyEnded.Subscribe([&] { ++newItems; });
  const auto gold = std::make_shared<StoreItem>();
  gold->BundleKey = "shop_gold";
  // Opened with a store item and a result in place of a profile item id, the same popup reports on
  // a purchase, here with the title for a failure.
  Open(NavigationRoutes::ProfileRewardStatusPopup,
       {{kStoreItemParameter, gold}, {kPurchaseResultParameter, PurchaseResult::Error}});
  Player::Shoot("profile-refused");
  EXPECT_EQ(TextAt("unlockedTitleText"), *Service<IL12>()["store_status_popup/failed_title"]);
  Loop::RunFor(0.5);
  Player::Click("closeButton");
  Loop::RunFor(1);
  EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView"));
  EXPECT_EQ(newItems, 0);

  // An id that belongs to no item must not leave an empty popup standing, as it would hold up
  // those that wait behind it.
  Open(NavigationRoutes::ProfileRewardStatusPopup, {{NavigationParams::ProfileItemId, "nobody"}});
  EXPECT_FALSE(Player::IsThere("ProfileRewardStatusPopupView")) << "the next one can come";
}

}  // namespace
}  // namespace game
