/*
 * Follows the two ways to play without ads, for some days and for good, mostly by asking the
 * services and less by looking at the screen. Each test wins six levels first, which brings the
 * offers, and then buys or has the backend grant what removes the ads. Restarts, moves of the
 * clock and reloads of the balance follow, after which the offer states, both ad facades and the
 * days left must still agree.
 */
#include "engine/device/Device.h"
#include "game/player/UserProfile/Infrastructure/NoAdsTemporaryOfferData.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferService.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using engine::Clock;
using std::chrono::days;

// The game of a player who has reached the ads, and buys it without them.
class NoAds : public Play {
 protected:
  NoAds() {
    hasAds = true;
    engine::Device::Info().isDevelopment = true;
  }
  ~NoAds() override {
    End();
    engine::Device::Info().isDevelopment = false;
  }

  void EnterLobby() {
    Start({1080, 1920}, {"com.phrasewalk.game://debugTools?localtime=true", "", ""});
    // A failed ASSERT leaves this helper but not the test that called it, which goes on with its
    // next line.
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(2);
  }
  void Buy(const char* bundle) {
    Service<IStoreService>().BuyProduct(bundle, PurchasePlacement::LobbyStore, {}).Forget();
    Loop::RunFor(10);
  }
  double DaysLeft() {
    // The service counts in seconds, and a day has 86400 of them: 604800 seconds give 7.
    return static_cast<double>(Service<INoAdsTemporaryOfferService>().AdFreeTimeLeft().Value()) / 86400;
  }
  OfferState ForGood() { return Service<INoAdsOfferService>().State().Value(); }
  OfferState ForDays() { return Service<INoAdsTemporaryOfferService>().State().Value(); }
  bool HasInterstitials() { return Service<IInterstitialAdFacade>().IsAdEnabled(); }
  bool HasBanner() { return Service<IBannerAdFacade>().IsAdEnabled(); }
};

TEST_F(NoAds, SevenDaysLastSevenDaysAndThenComeMoreForTheSamePrice) {
  EnterLobby();
  WinLevels(6);
  Loop::RunFor(2);
  ASSERT_EQ(ForDays(), OfferState::Active);
  Buy("noAds7");
  EXPECT_EQ(ForDays(), OfferState::Collected);
  EXPECT_EQ(ForGood(), OfferState::Active);
  EXPECT_FALSE(HasInterstitials() || HasBanner());
  // Ads are switched on by hand although the days are paid. A balance that loads afterwards must
  // not undo that, but the restart below does.
  Service<IInterstitialAdFacade>().ToggleAd(true);
  Service<IInventoryProvider>().CurrentInventory()->OnBalanceLoaded.Raise();
  EXPECT_TRUE(HasInterstitials()) << "a tester wanted them";

  EnterLobby();
  EXPECT_NEAR(DaysLeft(), 7, 0.01) << "no day is lost or counted twice";
  EXPECT_FALSE(HasInterstitials());
  EXPECT_EQ(Errors(), Lines());

  // One minute past the seven days, so they have surely run out. That opens the special offer,
  // which adds 3 days to the usual 7 and makes 10 for the same price.
  Clock::Set(Clock::UtcNow() + days(7) + std::chrono::minutes(1));
  Loop::RunFor(2);
  INoAdsTemporaryOfferService& offer = Service<INoAdsTemporaryOfferService>();
  EXPECT_EQ(ForDays(), OfferState::Active);
  EXPECT_TRUE(HasInterstitials() && HasBanner());
  EXPECT_EQ(offer.OfferType().Value(), NoAdsOfferType::Special);
  EXPECT_EQ(offer.GetOfferDays(NoAdsOfferType::Special), 3);
  EXPECT_EQ(offer.GetOfferTotalDays(), 10);
  EXPECT_EQ(offer.GetLocalizedSpecialOfferPrice(), offer.GetLocalizedStandardPrice());
  EXPECT_TRUE(Service<IUserProfile>().Get<NoAdsTemporaryOfferData>().needShowSpecialOffer);
  // The special offer has its own end, after which the total falls from 10 days back to 7.
  Clock::Set(Clock::UtcNow() + days(3));
  Loop::RunFor(2);
  EXPECT_EQ(offer.OfferType().Value(), NoAdsOfferType::Standard);
  EXPECT_EQ(offer.GetOfferTotalDays(), 7);

  // Opens the special offer again, so the purchase below brings 10 days. The second one, bought
  // through the popup, is added to what is left and gives 20.
  offer.SetSpecialOfferTime(1000);
  offer.TryBuyNoAds(PurchasePlacement::LobbyStore, {}).Forget();
  Loop::RunFor(10);
  EXPECT_NEAR(DaysLeft(), 10, 0.1);
  WelcomeWhoWasWon();
  offer.ShowPurchaseProposalPopup(PurchasePlacement::LobbyStore, {}).Forget();
  Loop::RunFor(1);
  engine::Player::Click("NoAdsTemporarySpecialOfferPurchaseProposalPopupView/Window/buyButton");
  Loop::RunFor(10);
  EXPECT_NEAR(DaysLeft(), 10 + 10, 0.1);
}

TEST_F(NoAds, DaysOutlastAClockThatWasAheadForAMoment) {
  EnterLobby();
  WinLevels(6);
  Loop::RunFor(2);
  Buy("noAds7");
  const engine::UtcTime now = Clock::UtcNow();
  // Eight days are more than the seven bought, so the service takes them for used up while the
  // clock is ahead.
  Clock::Set(now + days(8));
  Loop::RunFor(2);
  ASSERT_EQ(ForDays(), OfferState::Active);
  Clock::Set(now);
  // The loaded balance makes the service look again at what the player owns, and with the clock
  // set back the seven days count once more.
  Service<IInventoryProvider>().CurrentInventory()->OnBalanceLoaded.Raise();
  EXPECT_EQ(ForDays(), OfferState::Collected);
  EXPECT_FALSE(HasInterstitials() || HasBanner());
  EXPECT_NEAR(DaysLeft(), 7, 0.1);
  Buy("noAds7");
  EXPECT_NEAR(DaysLeft(), 7 + 7, 0.1);
}

TEST_F(NoAds, ComesFromAnotherPhoneThoughAnAnswerWasLost) {
  EnterLobby();
  WinLevels(6);
  Loop::RunFor(2);
  IInventory& inventory = *Service<IInventoryProvider>().CurrentInventory();
  const auto upload = [&inventory] {
    inventory.SyncCachedInventoryAsync().Forget();
    Loop::RunFor(5);
  };
  // The answer to the balance update arrives cut off, so the phone cannot read how its upload
  // ended.
  TheGame().Backend()->SetFaults([](const std::string& path) {
    return path.ends_with("/UpdateUserBalance") ? backend::Fault::TruncateAnswer : backend::Fault::None;
  });
  upload();
  TheGame().Backend()->SetFaults(nullptr);
  // Plays the other phone: the amount changes on the backend alone and the version rises with it.
  // This phone still shows ads until its next upload.
  TheGame().Backend()->ChangeUser(Service<IUserProfile>().UserId(), [](auto& user) {
    (*user.mutable_amounts())["noAds/forever"] = 1;
    user.set_balance_version(user.balance_version() + 1);
  });
  ASSERT_TRUE(HasInterstitials());
  upload();
  EXPECT_FALSE(HasInterstitials() || HasBanner());
}

TEST_F(NoAds, ForGoodIsForGood) {
  EnterLobby();
  WinLevels(6);
  Loop::RunFor(2);
  ASSERT_EQ(ForGood(), OfferState::Active);
  Buy("noAds");
  // The first pass checks the running game, the second a new start 400 days later. The offer for
  // days is then inactive and not collected, as there is nothing left to sell.
  for (const bool isRestarted : {false, true}) {
    if (isRestarted) {
      Clock::Set(Clock::UtcNow() + days(400));
      EnterLobby();
    }
    EXPECT_EQ(ForGood(), OfferState::Collected);
    EXPECT_EQ(ForDays(), OfferState::Inactive);
    EXPECT_FALSE(HasInterstitials() || HasBanner());
  }
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
