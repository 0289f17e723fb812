/*
 * Checks at which placements an interstitial may show, how long ads stay away after one was seen,
 * and how ad breaks and refused rewards end. The fixture loads the game's own ad settings and
 * starts the ads, so a change to that file can change the results here. Allowed() asks each
 * trigger's handler and joins the names of the willing ones, which the tests compare as one
 * string.
 */
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"
#include "tests/Calls.h"
#include "tests/GameModules.h"

namespace game {
namespace {

// When an interstitial may show, as the game's own settings say.
class AdPlacement : public GameModules {
 protected:
  AdPlacement() {
    // Sets the clock by hand to the present moment. The destructor undoes this, since the clock is
    // shared with other tests.
    engine::Clock::Set(engine::Clock::UtcNow());
    GiveConsent();
    Configure("AdsSettings", *engine::Files::Read(std::string(kContentFolder) + "/config/AdsSettings.json"));
    StartAds();
    Loop::RunFor(30);
  }
  ~AdPlacement() override { engine::Clock::Set(std::nullopt); }

  // Reaching level 7 means having completed 6, hence the minus one.
  void ReachLevel(int level) { project.Resolve<ILevelProgressManager>().SetTotalCompletedLevels(level - 1); }
  // The names follow the order of the enum and each ends with a comma and a space, so reordering
  // the triggers breaks the expected strings.
  std::string Allowed() {
    std::string allowed;
    for (const AdPlacementTrigger trigger : engine::ValuesOf<AdPlacementTrigger>()) {
      const IAdTriggerHandler& handler = triggers.Get(trigger);
      // Looking a handler up by its trigger and by its placement name must give the very same
      // object.
      EXPECT_EQ(&triggers.Get(handler.Placement()), &handler);
      if (handler.CanShowInterstitialAd()) allowed += handler.Placement() + ", ";
    }
    return allowed;
  }

  IAdTriggerHandlerRegistry& triggers = project.Resolve<IAdTriggerHandlerRegistry>();
};

TEST_F(AdPlacement, LeavesThePlayerInPeaceAlmostEverywhere) {
  const std::string paced = "adbreak, level exit multiplayer, level over multiplayer, ";
  ReachLevel(6);
  EXPECT_EQ(Allowed(), paced);
  ReachLevel(7);
  const std::string all =
      "level start, main pause, adbreak, level start dc, level exit multiplayer, level over multiplayer, "
      "level start story event, level start holiday, ";
  EXPECT_EQ(Allowed(), all);

  IGameplayAdManager& ads = project.Resolve<IGameplayAdManager>();
  // Both an interstitial and a reward the player asked for start the quiet time. Nothing is
  // allowed 4 s and 182 s after the request, but everything is at 184 s, so the 180 s run from the
  // end of the ad, a few seconds after the request.
  for (const bool isByChoice : {false, true}) {
    if (isByChoice)
      ads.RequestRewardAsync("test", {}).Forget();
    else
      ads.TryShowInterstitialAdAsync(AdPlacementTrigger::LobbyPlayButton, {}).Forget();
    Loop::RunFor(4);
    EXPECT_EQ(Allowed(), "") << "three minutes of peace";
    Loop::RunFor(178);
    EXPECT_EQ(Allowed(), "");
    Loop::RunFor(2);
    EXPECT_EQ(Allowed(), all);
  }
  EXPECT_THROW(triggers.Get("Default"), std::out_of_range);
}

TEST_F(AdPlacement, WhoGetsNoRewardIsToldWhy) {
  const auto isToldAfterAnAd = [this] {
    project.Resolve<IGameplayAdManager>().RequestRewardWithErrorPopupAsync("test", {}).Forget();
    Loop::RunFor(5);
    return project.Resolve<INavigation>().IsOpen(NavigationRoutes::ConnectionLostInternetClosablePopupPresenter);
  };
  // A plan applies to the next ad that loads. The first request still shows the ad loaded during
  // set-up and succeeds; the second gets the one that can't be displayed, and the popup opens.
  engine::StandIn::Script("AdMediation.rewarded", {R"({"displayError": "no picture"})"});
  EXPECT_FALSE(isToldAfterAnAd());
  EXPECT_TRUE(isToldAfterAnAd());
}

TEST_F(AdPlacement, AChapterMayWaitForAWonLevel) {
  // Fetched once, before the settings change, so the handler has to read them anew at each
  // question.
  const IAdTriggerHandler& chapter = triggers.Get(AdPlacementTrigger::StoryEventOpenChapter);
  Configure("AdsSettings", R"({"showInterAfterNextChapterButton": 1})");
  EXPECT_TRUE(chapter.CanShowInterstitialAd());
  // With 1 the chapter may always show an ad; with 2 only once the game state is Completed.
  Configure("AdsSettings", R"({"showInterAfterNextChapterButton": 2})");
  EXPECT_FALSE(chapter.CanShowInterstitialAd());
  project.Resolve<IGlobalStateManager>().SetGameState(GameState::Completed);
  EXPECT_TRUE(chapter.CanShowInterstitialAd());
}

TEST_F(AdPlacement, AnAdBreakEndsWhateverBecomesOfItsAd) {
  ReachLevel(7);
  // Each plan is played one round after it is set, as the ad on show was loaded earlier. The
  // closing "{}" gives the display error before it a round to be played in.
  for (const char* const ad : {"{}", R"({"fault": "throws"})", R"({"displayError": "no picture"})", "{}"}) {
    SCOPED_TRACE(ad);
    engine::StandIn::Script("AdMediation.interstitial", {ad});
    project.Resolve<INavigation>().Navigate(NavigationRoutes::AdBreakGameplayPopup, {}).Forget();
    Loop::RunFor(1);
    EXPECT_TRUE(engine::Player::IsThere("AdBreakGameplayPopupView"));
    Loop::RunFor(6);
    EXPECT_FALSE(engine::Player::IsThere("AdBreakGameplayPopupView"));
    // A break that failed to restore the time scale would leave the game standing still.
    EXPECT_EQ(engine::Time::Scale(), 1);
    // Lets the quiet time after an ad run out before the next round.
    Loop::RunFor(180);
  }
}

TEST_F(AdPlacement, AnAdBreakThatIsClosedWhileItIsAnnouncedBringsNoAd) {
  ReachLevel(7);
  INavigation& navigation = project.Resolve<INavigation>();
  navigation.Navigate(NavigationRoutes::AdBreakGameplayPopup, {}).Forget();
  Loop::RunFor(0.5);
  ASSERT_TRUE(navigation.TryToClose(NavigationRoutes::AdBreakGameplayPopup));
  Loop::RunFor(5);
  // The closing quote in the search text limits it to the call named exactly Show.
  EXPECT_EQ(engine::CountCalls("AdMediation.Show\""), 0);
}

}  // namespace
}  // namespace game
