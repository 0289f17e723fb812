/*
 * Checks in eight languages that texts fit their places, in three ways: by loading the template
 * files directly, by opening popups through the navigation, and by showing the payment sheet. The
 * language is set on the device before the game's modules and texts are built. The first two tests
 * repeat their checks at two screen heights and let the loop run between a change and the
 * measurement, since the layout has to catch up. What one round opens it closes or destroys before
 * the next, so that texts of two rounds are not mixed.
 */
#include "content/Messages.h"
#include "engine/data/Culture.h"
#include "engine/platform/PaymentView.h"
#include "engine/templates/Template.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerConfigLoader.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/AdBreakGameplayPopupType.h"
#include "tests/TextRoom.h"
#include "tests/Texts.h"
#include "tests/duels/DuelTable.h"
#include "tests/events/Tournament/TournamentBed.h"

// Every template and every popup, in every language and on short and long phones.
namespace game {
namespace {

using engine::Player;

// A popup that can be opened without a game around it. Each new one adds its row.
struct PopupRow {
  Route route;
  // Empty by default, so a popup that needs nothing of its own is a row with just its route.
  RouteParameters parameters = {};
};
// Stands above the table because its last row copies it: within one file, such constants are
// initialised from top to bottom.
const TournamentEndPopupData kTournamentEnd{
    {{"booster/openLetter", 6, 0, ""}, {"laurel2", 1, 0, ""}}, "sailor", 2, 104, "Market Cup", "Mara"};
// A route may stand here more than once with different parameters, as AdBreakGameplayPopup does
// with and without a type. Parameters that the test itself sets for each popup need no entry here.
const PopupRow kPopups[] = {
    {NavigationRoutes::ErrorPopup},
    {NavigationRoutes::ConnectionLostInternetPopupPresenter},
    {NavigationRoutes::ConnectionLostInternetClosablePopupPresenter},
    {NavigationRoutes::ForceUpdatePopup},
    {NavigationRoutes::UpdatePopup},
    {NavigationRoutes::LobbySettingPopup},
    {NavigationRoutes::LanguagePopup},
    {NavigationRoutes::DoNotSellPopup},
    {NavigationRoutes::LobbyAdventureCompletedPopup},
    {NavigationRoutes::IDFAPopup},
    {NavigationRoutes::TutorialWelcomePopup},
    {NavigationRoutes::TutorialGiftPopup},
    {NavigationRoutes::TutorialSingleLockerPopup},
    {NavigationRoutes::TutorialDoubleLockerPopup},
    {NavigationRoutes::TutorialPicturePopup},
    {NavigationRoutes::TutorialCornerPaperPopup},
    {NavigationRoutes::TutorialCountdownPopup},
    {NavigationRoutes::TutorialScratchPopup},
    {NavigationRoutes::HardLevelTutorialPopup},
    {NavigationRoutes::HardLevelPopup},
    {NavigationRoutes::DailyChallengeWelcomePopup},
    {NavigationRoutes::DailyChallengePlayNewLevelPopup},
    {NavigationRoutes::LosePopup},
    {NavigationRoutes::GameplaySettingsPopup},
    {NavigationRoutes::GameplayTutorialSettingsPopup},
    {NavigationRoutes::GameplayGuidePopup},
    {NavigationRoutes::DailyMissionWelcomePopup},
    {NavigationRoutes::DuelEarlyTerminationPopup},
    {NavigationRoutes::MultiplayerWelcomePopup},
    {NavigationRoutes::MultiplayerWelcomeGiftPopup},
    {NavigationRoutes::BoostersSelectionPopup},
    {NavigationRoutes::BoosterSelectionPopupForTutorialPopup},
    {NavigationRoutes::LookingOpponentPopup},
    {NavigationRoutes::LookingOpponentPopupForTutorialPopup},
    {NavigationRoutes::GameplayMultiplayerSettingsPopup},
    {NavigationRoutes::MultiplayerTitlesResultPopup},
    {NavigationRoutes::MultiplayerGameplayResultPopup},
    {NavigationRoutes::MultiplayerTutorialGameplayResultPopup},
    {NavigationRoutes::ProfilePopup},
    {NavigationRoutes::ProfileWelcomePopup},
    {NavigationRoutes::ProfileTutorialNamePopup},
    {NavigationRoutes::ProfileTutorialTabsPopup},
    {NavigationRoutes::NoAdsPurchaseProposalPopup},
    {NavigationRoutes::NoAdsTemporaryPurchaseProposalPopup},
    {NavigationRoutes::NoAdsTemporarySpecialOfferPurchaseProposalPopup},
    {NavigationRoutes::AdBreakGameplayPopup},
    {NavigationRoutes::AdBreakGameplayPopup, {{kAdBreakGameplayPopupTypeParameter, AdBreakGameplayPopupType::Common}}},
    {NavigationRoutes::TournamentWelcomePopup},
    {NavigationRoutes::TournamentStreakSavedPopup},
    {NavigationRoutes::TournamentWinPopupFrame,
     {{kTournamentScoreDataHistoryParameter, ScoreDataHistory{ScoreData{5, 3}, ScoreData{7, 2}}}}},
    {NavigationRoutes::TournamentMainPopup,
     {{kTournamentLeaderboardSnapshotParameter, LeaderboardSnapshot::Create(ThreePlayers())}}},
    {NavigationRoutes::TournamentEndPopup, {{kTournamentEndPopupDataParameter, kTournamentEnd}}},
};

// The end of a duel, for the popups around it.
MultiplayerResultGamePopupOptions EndOfDuel(ILevelService& levels, const LevelLocalizationConfig& text) {
  const auto level = levels.CreateLevel(1, "duel", "en", false, text, CipherType::Numbers, LevelType::Basic, {});
  // The level's content is moved into the duel's model, so the level must not be used after this
  // line.
  const auto duel =
      std::make_shared<MultiplayerLevelModel>(std::move(*level), MultiplayerGameplaySettings(), DateTime());
  // Builds a participant whose character also serves as the name; the numbers are the same for
  // both.
  const auto sit = [](const std::string& character) {
    return std::make_shared<BaseProfileModel>(character, 185, 12345, character, PassiveBoosters());
  };
  // Both sides get a draw, and the two results stand in the same order as the two participants.
  return {false, duel, {MatchResultState::Draw, MatchResultState::Draw}, {sit("walker"), sit("sailor")}};
}

// A device in the language of the test, before the game starts.
struct Device {
  explicit Device(const std::string& language) {
    engine::Culture::SetCurrent(engine::Culture::Get(language));
    engine::Assets::UnloadUnused();
  }
  ~Device() {
    engine::Culture::SetCurrent(engine::Culture::Get("en-US"));
    engine::Assets::UnloadUnused();
  }
};

// The order of the bases matters: Device must set the culture before GameWithTexts is built, and
// it restores en-US after GameWithTexts is destroyed. GetParam is static, so it can be used while
// the bases are still being built.
class Screens : public testing::WithParamInterface<const char*>, Device, public GameWithTexts {
 protected:
  Screens() : Device(GetParam()), GameWithTexts(GetParam()) {}
};

TEST_P(Screens, EveryTemplateLoadsAndItsTextsHaveRoom) {
  const std::filesystem::path content = kContentFolder, downloads = content / "downloads";
  // Makes the downloaded templates loadable as well, which has to happen before their keys are
  // used below.
  engine::Assets::AddFolder(downloads);
  std::vector<std::string> keys;
  // A key is the path below the templates folder without its extension, so
  // templates/Scenes/LobbyScene.xml becomes Scenes/LobbyScene. The list is complete before the
  // first template is loaded.
  for (const auto& folder : {content / "templates", downloads / "templates"})
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
      if (entry.path().extension() == ".xml")
        keys.push_back(std::filesystem::relative(entry.path(), folder).replace_extension().string());
  const auto canvas = engine::Instantiate(project, engine::Assets::Load<SceneObject>("PopupsCanvas"));
  for (const std::string& key : keys) {
    // The try block stands inside the loop, so a template that throws is reported as a failure and
    // the remaining keys are still checked.
    try {
      const auto view = engine::Instantiate(project, *engine::Assets::Load<SceneObject>(key), canvas);
      for (const auto& text : view->GetAllBelow<engine::Text>()) {
        // A text without an id has nothing to look up and keeps what the template gave it.
        if (text->TextId().empty()) continue;
        // Each placeholder gets the same short value: a text with two argument names is formatted
        // with "12" and "12".
        const std::vector<std::string> arguments(text->ArgNames().size(), "12");
        // An id that the language lacks turns into an empty string instead of an exception, and
        // the next check then reports it by its id.
        text->SetText((arguments.empty() ? l12[text->TextId()] : l12.Format(text->TextId(), arguments)).value_or(""));
        EXPECT_FALSE(text->GetText().empty()) << "no text " << text->TextId();
      }
      for (const float height : {1920.0f, 2340.0f}) {
        engine::Screen::SetSize({1080, height});
        // One step lets the layout take in the new screen size before the texts are measured.
        Loop::Step();
        ExpectRoomForTexts(*view, key, true);
      }
      // Clears the canvas for the next key, which is instantiated under the same parent.
      view->Destroy();
    } catch (const std::exception& exception) {
      ADD_FAILURE() << exception.what();
    }
  }
  // Undoes the AddFolder from the start of the test, so that the tests after it do not find the
  // folder still added.
  engine::Assets::RemoveFolder(downloads);
}

TEST_P(Screens, EveryPopupHasRoomForItsTexts) {
  INavigation& navigation = project.Resolve<INavigation>();
  LevelLocalizationConfig text;
  // A tiny level is enough here, and the same text serves both the single level and the duel.
  text.quoteShort = u"Tea";
  text.cipherIndices = {1};
  const auto level = project.Resolve<ILevelService>().CreateLevel(7, "tea", "en", false, text, CipherType::Numbers,
                                                                  LevelType::Basic, MechanicType::None);
  LoadShippedContent(project);
  // The duel and the tournament are prepared once, before the loops, and shared by both screen
  // heights.
  const MultiplayerResultGamePopupOptions duel = EndOfDuel(project.Resolve<ILevelService>(), text);
  PlayTournament(project, 4);
  for (const float height : {1920.0f, 2340.0f}) {
    engine::Screen::SetSize({1080, height});
    for (const PopupRow& popup : kPopups) {
      // A copy, because the table is constant and shared: what is added below must not reach the
      // next round.
      RouteParameters parameters = popup.parameters;
      parameters.Set(kLevelParameter, level);  // popups around a level ask for it
      parameters.Set(kMultiplayerResultGamePopupOptions, duel);
      // Uses the participants of the duel itself, so both popups speak of the same two players.
      parameters.Set(kLookingOpponentPopupOptions, {"Entertainment", duel.participants});
      navigation.Navigate(popup.route, parameters).Forget();
      Loop::RunFor(0.5);
      // The picture's name holds the route and the language but not the height, so only the pass
      // at 1920 takes one; the pass at 2340 would use the same name again.
      if (height < 2000) Player::Shoot(popup.route.Path() + "-" + GetParam());
      // Measures the whole popup layer, not a window by name, so the previous popup has to be
      // closed by now.
      ExpectRoomForTexts(Player::Find("[Normal] Popups layer"), popup.route.Path());
      EXPECT_TRUE(navigation.TryToClose(popup.route)) << popup.route.Path();
      Loop::RunFor(0.5);
    }
  }
}

TEST_P(Screens, TheSheetOfThePlatformsStoreHasRoomForItsTexts) {
  const auto canvas = engine::Instantiate(project, engine::Assets::Load<SceneObject>("Engine/Payment"));
  const std::string product = l12.Format("store_item/noAds10/label", {"10"}).value();
  // The price has a decimal comma and Cyrillic letters in each language of the test, so the sheet
  // must cope with a currency foreign to its other texts. The call to at(0) throws if the sheet
  // has no PaymentView.
  canvas->GetAllBelow<engine::PaymentView>().at(0)->Ask(product, "239,99 грн.").Forget();
  Loop::Step();
  Player::Shoot(std::string("payment-") + GetParam());
  ExpectRoomForTexts(*canvas, "payment");
  canvas->Destroy();
}

// The index names the case, so "en" runs as 0 and "uk" as 7, while the pictures carry the language
// itself.
INSTANTIATE_TEST_SUITE_P(Languages, Screens, testing::Values("en", "de", "es", "fr", "it", "pt", "tr", "uk"),
                         [](const auto& info) { return std::to_string(info.index); });

}  // namespace
}  // namespace game
