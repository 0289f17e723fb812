#include "content/Messages.h"
#include "engine/platform/StandIn.h"
#include "engine/widgets/Text.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/play/Gameplay/Feature/Lose/HollidayEventLoseWarningPopup.h"
#include "game/play/Gameplay/Infrastructure/LosePopupResult.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/Calls.h"
#include "tests/GameModules.h"
#include "tests/PreloadedGroup.h"
#include "tests/events/SmallFair.h"
#include "tests/events/Tournament/TournamentBed.h"

namespace game {
namespace {

using engine::Player;
using engine::StandIn;

// The popup of a lost level, without the game around it.
class Lose : public GameModules {
 protected:
  // The members declared below are already built when this body runs, so l12 and texts can be used
  // here. The provider is set before the language is chosen.
  Lose() {
    GiveConsent();
    Configure("LocalizationCollection",
              *engine::Files::Read(std::string(kContentFolder) + "/config/LocalizationCollection.json"));
    l12.SetLocalizationProvider(*texts);
    l12.TrySetLocalization("en");
  }

  void Open(LevelType levelType = LevelType::Basic) {
    LevelLocalizationConfig text;
    text.quoteShort = u"Rain";
    text.cipherIndices = {1, 2};
    const auto level = project.Resolve<ILevelService>().CreateLevel(7, "rain", "en", false, text, CipherType::Numbers,
                                                                    levelType, MechanicType::None);
    // The wait outlives this method. The half second lets the popup appear before a button is
    // pressed.
    Wait(project.Resolve<INavigation>(), level, answer).Forget();
    Loop::RunFor(0.5);
  }
  static void Press(const std::string& button) {
    Player::Click(button);
    Loop::RunFor(0.5);
  }
  static std::string TextOf(const char* node) { return Player::Find(node).Get<engine::Text>()->GetText(); }

  IL12& l12 = project.Resolve<IL12>();
  ITournamentStreakProvider& streaks = project.Resolve<ITournamentStreakProvider>();
  const std::shared_ptr<LocalizationProvider> texts = project.Create<LocalizationProvider>();
  // Empty as long as the popup has given no answer; None is an answer too, so the two must be told
  // apart.
  const std::shared_ptr<std::optional<LosePopupResult>> answer = std::make_shared<std::optional<LosePopupResult>>();

 private:
  // Level and answer are taken by value, so the coroutine keeps them alive after Open has
  // returned.
  static Task<> Wait(INavigation& navigation, std::shared_ptr<LevelModel> level,
                     std::shared_ptr<std::optional<LosePopupResult>> answer) {
    const NavigationOptions options({{kLevelParameter, level}});
    *answer = co_await navigation.NavigateAndWaitForAnswer(NavigationRoutes::LosePopup, LosePopupResult::None, options);
  }
};

TEST_F(Lose, WarnsOnceOfEverythingAtStakeBeforeTheRestart) {
  StartAds();
  PlaySmallFair(project);
  // One press restarts, and each warning costs one more: a streak of 1 with holiday items takes 3,
  // a streak of 4 alone takes 2. Without a ready ad there is no warning, so the same streak of 4
  // takes 1.
  const struct {
    const char* stake;
    int streak;
    bool isHolidayLevel;
    bool isAdReady;
    int presses;
  } rows[] = {
      {"streak and holiday items", 1, true, true, 3},
      {"streak", 4, false, true, 2},
      {"holiday items", 0, true, true, 2},
      {"second chance", 0, false, true, 2},
      {"streak without a second chance", 4, false, false, 1},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.stake);
    // The calls have to be counted from zero for each row, or the loop below would not press at
    // all.
    StandIn::Reset();
    PlayTournament(project, row.streak);
    project.Resolve<IRewardedAdFacade>().ToggleAd(row.isAdReady);
    Open(row.isHolidayLevel ? LevelType::HolidayStoryEvent : LevelType::Basic);
    Player::Shoot(std::string("lose-") + row.stake);
    int presses = 0;
    // The count is checked before presses goes up, so presses ends as the number of clicks made.
    // If the call never comes, the loop stops after four clicks with presses at 5, which matches
    // no row.
    while (engine::CountCalls("restart revive") == 0 && ++presses < 5) {
      Press("restartButton");
      Player::Shoot(std::string("lose-") + row.stake + "-" + std::to_string(presses));
    }
    EXPECT_EQ(presses, row.presses);
    EXPECT_EQ(streaks.CurrentStreak(), 0);
    // Closes the popup so that the next row can open its own; closing gives the answer None.
    project.Resolve<INavigation>().TryToClose(NavigationRoutes::LosePopup);
    Loop::RunFor(0.5);
    EXPECT_EQ(*answer, LosePopupResult::None);
  }
}

TEST_F(Lose, ASecondChanceAfterTheWarningSavesTheStreak) {
  // The ad lasts 0.1 seconds and Press lets 0.5 pass, so it is over when Press returns.
  StandIn::Script("AdMediation.rewarded", {R"({"seconds": 0.1})"});
  StartAds();
  PlayTournament(project, 4);
  Open();
  EXPECT_EQ(TextOf("Lit/activeMultiplayerText"), "x2");
  // The first press brings the warning, and the revive is chosen from there.
  Press("restartButton");
  Press("reviveButton");
  EXPECT_EQ(*answer, LosePopupResult::Revive);
  EXPECT_EQ(streaks.CurrentStreak(), 4);
  // The streak is still 4, and saving it is counted in the profile.
  EXPECT_EQ(project.Resolve<IUserProfile>().Get<TournamentData>().tournamentSessionData.saveStreakTotalUsed, 1);
}

TEST_F(Lose, AnAdThatWasNotWatchedLeavesEverythingOpen) {
  // The answers are used in order: the first ad ends without a reward, the second, which says
  // nothing about it, counts as rewarded.
  StandIn::Script("AdMediation.rewarded", {R"({"seconds": 0.1, "isRewarded": false})", R"({"seconds": 0.1})"});
  StartAds();
  Open();
  Press("restartButton");
  Press("reviveButton");
  // This popup has to go before the revive button can be pressed a second time.
  project.Resolve<INavigation>().TryToClose(NavigationRoutes::ConnectionLostInternetClosablePopupPresenter);
  Loop::RunFor(0.5);
  // No value at all, not even None: the lose popup is still waiting.
  EXPECT_FALSE(answer->has_value());
  Press("reviveButton");
  EXPECT_EQ(*answer, LosePopupResult::Revive);
}

TEST_F(Lose, AHolidayLevelCanHaveAWarningOfItsOwn) {
  PlaySmallFair(project, {}, 2);
  // A small template with the nodes that the test reads and presses. The buttons are 9 wide and 50
  // apart, so a click can't hit both.
  constexpr char warning[] = R"(<HollidayEventLoseWarningPopupView>
      <Text name="itemsToLoseText"/><Text name="itemsBalanceText"/>
      <Button name="restartButton" size="9 9"/><Button name="reviveButton" x="50" size="9 9"/>
    </HollidayEventLoseWarningPopupView>)";
  const auto group = std::make_shared<PreloadedGroup>();
  // The file has to be written and its folder added before the template can be loaded by name.
  engine::Files::Write(folder + "/templates/Warning.xml", warning);
  engine::Assets::AddFolder(folder);
  group->assets["WarningPopup"] = engine::Assets::Load<SceneObject>("Warning");
  engine::Container& gameplay = project.Resolve<engine::Container>("Gameplay");
  gameplay.Bind<IRemoteResourcesGroupProvider>().ToInstance(group);
  // The group has to be bound before this, and value throws if the holiday level gets no route of
  // its own.
  const Route route =
      gameplay.Resolve<EventLoseWarningPopupRouteResolver>().Resolve(LevelType::HolidayStoryEvent).value();
  // The route is bound in the project, but the presenter is created from the Gameplay container,
  // where the group was bound.
  project.Bind<INavigationRoutePresenter>().WithId(route).ToFactory(
      [&](engine::Container&) { return gameplay.Create<HollidayEventLoseWarningPopupPresenter>(); });
  project.Resolve<INavigation>().Navigate(route).Forget();
  Loop::RunFor(0.5);
  EXPECT_EQ(TextOf("itemsToLoseText"), "6");
  Press("reviveButton");
  EXPECT_FALSE(Player::IsThere("HollidayEventLoseWarningPopupView"));
  // The assets are shared by the whole program, so the folder is taken out again for the tests
  // that follow.
  engine::Assets::RemoveFolder(folder);
}

}  // namespace
}  // namespace game
