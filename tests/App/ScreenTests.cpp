#include "content/Messages.h"
#include "engine/data/Culture.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Text.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/AdBreakGameplayPopupType.h"
#include "tests/Texts.h"
#include "tests/events/Tournament/TournamentBed.h"

// Every template and every popup, in every language and on short and long phones.
namespace game {
namespace {

using engine::Player;

// A popup that can be opened without a game around it. Each new one adds its row.
struct PopupRow {
  Route route;
  RouteParameters parameters = {};
};
const TournamentEndPopupData kTournamentEnd{
    {{"booster/openLetter", 6, 0, ""}, {"laurel2", 1, 0, ""}}, "sailor", 2, 104, "Market Cup", "Mara"};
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

class Screens : public testing::WithParamInterface<const char*>, Device, public GameWithTexts {
 protected:
  Screens() : Device(GetParam()), GameWithTexts(GetParam()) {}

  // Names each text with an id, or each text at all, that has too little room.
  static void ExpectRoomForTexts(SceneObject& object, const std::string& place, bool onlyWithId = false) {
    for (const auto& text : object.GetAllBelow<engine::Text>()) {
      if (onlyWithId && text->TextId().empty()) continue;
      const engine::Vector2 room = text->GetRect().Size(), size = text->Lines().Size();
      EXPECT_TRUE(text->GetText().empty() || (size.x <= room.x + 1 && size.y <= room.y + 1))
          << place << ", " << text->Owner().Name() << " (" << room.x << " x " << room.y << "): " << text->GetText();
    }
  }
};

TEST_P(Screens, EveryTemplateLoadsAndItsTextsHaveRoom) {
  const std::filesystem::path content = kContentFolder, downloads = content / "downloads";
  engine::Assets::AddFolder(downloads);
  std::vector<std::string> keys;
  for (const auto& folder : {content / "templates", downloads / "templates"})
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
      if (entry.path().extension() == ".xml")
        keys.push_back(std::filesystem::relative(entry.path(), folder).replace_extension().string());
  const auto canvas = engine::Instantiate(project, engine::Assets::Load<SceneObject>("PopupsCanvas"));
  for (const std::string& key : keys) {
    try {
      const auto view = engine::Instantiate(project, *engine::Assets::Load<SceneObject>(key), canvas);
      for (const auto& text : view->GetAllBelow<engine::Text>()) {
        if (text->TextId().empty()) continue;
        const std::vector<std::string> arguments(text->ArgNames().size(), "12");
        text->SetText((arguments.empty() ? l12[text->TextId()] : l12.Format(text->TextId(), arguments)).value_or(""));
        EXPECT_FALSE(text->GetText().empty()) << "no text " << text->TextId();
      }
      for (const float height : {1920.0f, 2340.0f}) {
        engine::Screen::SetSize({1080, height});
        Loop::Step();
        ExpectRoomForTexts(*view, key, true);
      }
      view->Destroy();
    } catch (const std::exception& exception) {
      ADD_FAILURE() << exception.what();
    }
  }
  engine::Assets::RemoveFolder(downloads);
}

TEST_P(Screens, EveryPopupHasRoomForItsTexts) {
  INavigation& navigation = project.Resolve<INavigation>();
  LevelLocalizationConfig text;
  text.quoteShort = u"Tea";
  text.cipherIndices = {1};
  const auto level = project.Resolve<ILevelService>().CreateLevel(7, "tea", "en", false, text, CipherType::Numbers,
                                                                  LevelType::Basic, MechanicType::None);
  PlayTournament(project, 4);
  for (const float height : {1920.0f, 2340.0f}) {
    engine::Screen::SetSize({1080, height});
    for (const PopupRow& popup : kPopups) {
      RouteParameters parameters = popup.parameters;
      parameters.Set(kLevelParameter, level);  // popups around a level ask for it
      navigation.Navigate(popup.route, parameters).Forget();
      Loop::RunFor(0.5);
      if (height < 2000) Player::Shoot(popup.route.Path() + "-" + GetParam());
      ExpectRoomForTexts(Player::Find("[Normal] Popups layer"), popup.route.Path());
      EXPECT_TRUE(navigation.TryToClose(popup.route)) << popup.route.Path();
      Loop::RunFor(0.5);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Languages, Screens, testing::Values("en", "de", "es", "fr", "it", "pt", "tr", "uk"),
                         [](const auto& info) { return std::to_string(info.index); });

}  // namespace
}  // namespace game
