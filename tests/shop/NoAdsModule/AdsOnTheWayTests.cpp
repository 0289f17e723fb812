/*
 * Plays the whole game through its screens to see when ads come and what keeps them away. The
 * fixture switches ads on before the game starts, and a test then wins enough levels to reach
 * them, taps its way through cards, breaks and purchases, and counts the interstitials shown so
 * far. Banners are looked up in the scene instead. Waiting times matter as much as taps, because
 * the distance between two ads depends on the time played.
 */
#include "engine/device/Device.h"
#include "game/player/UserProfile/Infrastructure/NoAdsOfferData.h"
#include "game/player/UserProfile/Infrastructure/NoAdsTemporaryOfferData.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferService.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using engine::Clock;
using engine::Player;
using engine::StandIn;
using std::chrono::days;

// The ads that a player meets on the way, and the ways out of them.
class AdsOnTheWay : public Play {
 protected:
  AdsOnTheWay() {
    hasAds = true;
    engine::Device::Info().isDevelopment = true;
  }
  // The game ends before the flag goes back, because the device info is shared by the whole
  // process and outlives the test.
  ~AdsOnTheWay() override {
    End();
    engine::Device::Info().isDevelopment = false;
  }

  void EnterLobby(engine::Vector2 screen = {1080, 1920}) {
    StartInLobby(screen, {"com.phrasewalk.game://debugTools?localtime=true", "", ""});
    Loop::RunFor(2);
  }
  // The lobby after so many won levels more.
  void WinAndReturn(int levels) {
    WinLevels(levels);
    EnterLobbyAfterWin();
    Loop::RunFor(3);
    WelcomeWhoWasWon();
  }
  // Counts over the whole test, so the checks expect a running total: 0 before the first ad, then
  // 1, then 2.
  static int Interstitials() { return Told(R"("call":"AdMediation.Show","format":1)"); }
  static bool HasBanner() { return Player::IsThere("AdBanner"); }
  static void Tap(const char* nodePath) {
    Player::Click(nodePath);
    Loop::RunFor(1);
  }
};

TEST_F(AdsOnTheWay, ComeWithAWayOutAndKeepTheirDistance) {
  EnterLobby();
  WinAndReturn(5);
  EXPECT_FALSE(engine::Screen::HasStrip());
  EXPECT_TRUE(Player::IsThere("BuyNoAdsOfferButtonView")) << "the way out comes first";
  EnterLevel();
  Solve();
  EXPECT_EQ(Interstitials(), 0) << "no ad up to level 6";
  BackToLobby();
  Loop::RunFor(30);  // the first half minute of a day is free
  Player::Shoot("ads-lobby");
  EXPECT_TRUE(HasBanner());
  EXPECT_TRUE(Player::IsThere("BuyNoAdsOfferButtonView"));
  EXPECT_TRUE(Player::IsThere("BuyNoAdsTemporaryOfferButtonView"));
  Service<INavigation>().Navigate(NavigationRoutes::ProfilePopup).Forget();
  Loop::RunFor(1);
  EXPECT_FALSE(HasBanner()) << "the profile needs the room";
  Service<INavigation>().TryToClose(NavigationRoutes::ProfilePopup);
  Loop::RunFor(1);
  EXPECT_TRUE(HasBanner());

  Tap("playButton");
  // The offer to buy the ads away stands before the first interstitial, which comes when the
  // player continues without buying.
  ASSERT_TRUE(Reach("NoAdsPurchaseProposalPopupView", 5));
  Loop::RunFor(1);
  Player::Shoot("ads-card");
  EXPECT_EQ(Interstitials(), 0);
  Tap("continueButton");
  EXPECT_EQ(Interstitials(), 1);
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(3);
  PassLessons();
  Player::Shoot("ads-play");

  // A long level has its break after a good move, and the next key counts.
  MakeMistakes(1);
  Loop::RunFor(310);
  // Types one right key every half second until the break opens. The limit of 20 keeps the test
  // from running on where no break comes.
  for (int i = 0; i < 20 && !Player::IsThere("AdBreakGameplayPopupView"); ++i) {
    TypeSolution();
    Loop::RunFor(0.5);
  }
  ASSERT_TRUE(Player::IsThere("AdBreakGameplayPopupView"));
  Loop::RunFor(0.8);
  Player::Shoot("ads-break");
  Loop::RunFor(6);
  EXPECT_FALSE(Player::IsThere("AdBreakGameplayPopupView"));
  EXPECT_EQ(Interstitials(), 2);
  // The count is taken after the break has closed, so a rise by exactly one shows that the first
  // key was not swallowed.
  const int typed = Level().stats.symbolsEnter;
  TypeSolution();
  EXPECT_EQ(Level().stats.symbolsEnter, typed + 1);
  Solve();
  BackToLobby();
  Loop::RunFor(5);  // a gift for the missions
  Tap("playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay)) << "three minutes of peace";
  EXPECT_EQ(Interstitials(), 2);
  EnterLobby();
  Loop::RunFor(30);
  Tap("playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay)) << "whoever starts the game again";
  EXPECT_EQ(Interstitials(), 2);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(AdsOnTheWay, DontFollowACardAtWhichThePlayerPaysEvenIfLate) {
  EnterLobby();
  WinAndReturn(7);
  Loop::RunFor(30);
  Tap("playButton");
  ASSERT_TRUE(Reach("NoAdsPurchaseProposalPopupView", 5));
  // The first tap is declined and the card must stay; the second is deferred and the card must go,
  // though the money has not come yet. With isPaid false the check therefore wants the card there,
  // with true it wants it gone.
  StandIn::Script("Purchases.Buy", {R"("PaymentDeclined")", R"("Defer")"});
  for (const bool isPaid : {false, true}) {
    Tap("NoAdsPurchaseProposalPopupView/Window/buyButton");
    Loop::RunFor(2);
    EXPECT_NE(Player::IsThere("NoAdsPurchaseProposalPopupView"), isPaid);
  }
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  EXPECT_EQ(Interstitials(), 0);
}

TEST_F(AdsOnTheWay, EndWhenTheyAreBoughtAwayEvenIfThatIsPaidLate) {
  EnterLobby();
  WinAndReturn(6);
  ASSERT_TRUE(HasBanner());
  StandIn::Script("Purchases.Buy", {R"("Defer")"});
  Tap("BuyNoAdsTemporaryOfferButtonView/buyButton");
  Player::Shoot("ads-days-card");
  Tap("NoAdsTemporaryPurchaseProposalPopupView/Window/buyButton");
  Loop::RunFor(2);
  End();  // before the payment is settled

  EnterLobby();
  EXPECT_TRUE(HasBanner()) << "also in the first lobby after a start";
  Tap("playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(0.5);
  EXPECT_TRUE(HasBanner());
  // The payment is settled during these seconds, in the run after the restart, and takes the
  // banner away in the middle of a level.
  Loop::RunFor(20);
  EXPECT_FALSE(HasBanner()) << "it goes without another start";
  EnterLobbyAfterWin();
  Loop::RunFor(3);
  EXPECT_TRUE(Player::IsThere("timerText"));
  Player::Shoot("ads-lobby-days-left");

  // The days that were bought run out here, so the offers and the ads come back and the special
  // offer opens.
  Clock::Set(Clock::UtcNow() + days(7));
  Loop::RunFor(5);
  Player::Shoot("ads-lobby-special-offer");
  Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
  Loop::RunFor(1);
  Player::Shoot("ads-store");
  Tap("StorePopupView/Sheet/Window/closeButtons");
  Loop::RunFor(30);
  Tap("playButton");
  ASSERT_TRUE(Reach("NoAdsPurchaseProposalPopupView", 5));
  EXPECT_EQ(Interstitials(), 0) << "seven days without ads";
  // Two cards follow each other before this ad: declining the first leads to the special offer,
  // and only declining that one lets the interstitial come.
  Tap("NoAdsPurchaseProposalPopupView/Window/continueButton");
  ASSERT_TRUE(Reach("NoAdsTemporarySpecialOfferPurchaseProposalPopupView", 5)) << "the special offer is announced";
  Loop::RunFor(1);
  Player::Shoot("ads-special-card");
  EXPECT_TRUE(Service<IUserProfile>().Get<NoAdsOfferData>().preAdPopupShown) << "each comes once";
  EXPECT_FALSE(Service<IUserProfile>().Get<NoAdsTemporaryOfferData>().needShowSpecialOffer);

  // For good.
  Tap("NoAdsTemporarySpecialOfferPurchaseProposalPopupView/Window/continueButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  EXPECT_EQ(Interstitials(), 1) << "ads are back";
  EnterLobbyAfterWin();
  Loop::RunFor(3);
  EXPECT_TRUE(HasBanner());
  StandIn::Script("Purchases.Buy", {R"("Succeed")"});
  Tap("BuyNoAdsOfferButtonView/buyButton");
  Loop::RunFor(6);
  EXPECT_FALSE(HasBanner());
  EXPECT_FALSE(Player::IsThere("BuyNoAdsOfferButtonView"));
  EXPECT_FALSE(Player::IsThere("BuyNoAdsTemporaryOfferButtonView"));
  Player::Shoot("ads-lobby-for-good");
  // Ads shown before the purchase stay in the total, so the check at the end compares with this
  // number and not with zero.
  const int ads = Interstitials();
  for (int level = 0; level < 3; ++level) {
    EnterLobby();
    EXPECT_FALSE(engine::Screen::HasStrip());
    // Longer than the three minutes of peace between ads, so that an interstitial would be due in
    // each round if the purchase did not hold.
    Loop::RunFor(200);
    Tap("playButton");
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    WinLevels(1);
  }
  EXPECT_EQ(Interstitials(), ads);
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
