/*
 * Drives the ad layer from its start to the revenue report against a scripted ad network. Tests
 * set the settings and script the ad units, then call StartAds, because loading begins there; they
 * show ads through the facades and read the recorded calls. Two ways of loading are covered:
 * asking units one after another until one has an ad, and, with "adUnitsLogic" at 1, keeping pools
 * from which the dearest ad is shown. Simulated time runs only while the loop is driven.
 */
#include <gmock/gmock.h>

#include <regex>

#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagModifier.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "game/shop/AdvertisementModule/Feature/AdPoolParams.h"
#include "game/shop/AdvertisementModule/Feature/AdUnitLoaders.h"
#include "game/shop/AdvertisementModule/Infrastructure/IBigAdProvider.h"
#include "tests/Calls.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using engine::CountCalls;
using engine::StandIn;
using testing::ElementsAre;

class AdLayer : public GameModules {
 protected:
  using Texts = std::vector<std::string>;
  AdLayer() { GiveConsent(); }

  // The calls to the ad network and its companions, each by its name and the value that tells it from others.
  static Texts Calls(const std::string& name = "") {
    // The delimiter "re" is needed because the pattern itself contains a bracket followed by a
    // quote, which would end a plain raw string.
    static const std::regex call(R"re("call":"((?:AdMediation|BidPartner|AdQuality)\.\w+)")re");
    static const std::regex unit(R"re("unit":"(\w+)")re");
    Texts calls;
    for (const std::string& line : StandIn::Calls()) {
      std::smatch found, value;
      // The name matches anywhere within the call's name, so "Load" is wider than
      // "AdMediation.Load". Other services' calls are skipped by the pattern.
      if (!std::regex_search(line, found, call) || found.str(1).find(name) == std::string::npos) continue;
      // A load of unit "dear" is listed as "dear"; a call without a unit, such as
      // AdMediation.Initialize, by its own name.
      calls.push_back(std::regex_search(line, value, unit) ? value.str(1) : found.str(1));
    }
    return calls;
  }
  // The result of an ad; nothing where it isn't over within so many seconds.
  std::optional<bool> ShowRewarded(double seconds = 200) {
    return Await(project.Resolve<IRewardedAdFacade>().TryShowAdAsync(
                     std::make_shared<RewardedAdContext>("test", AnalyticsParameters(), AnalyticsParameters())),
                 seconds);
  }
  std::optional<bool> ShowInterstitial(double seconds = 200) {
    return Await(project.Resolve<IInterstitialAdFacade>().TryShowAdAsync(
                     std::make_shared<InterstitialAdContext>("level start", AnalyticsParameters())),
                 seconds);
  }

 private:
  // Takes its arguments by value, so they live in the coroutine. An ad that outlasts the wait can
  // still write its result after Await has returned.
  static Task<> Note(Task<bool> showing, std::shared_ptr<std::optional<bool>> result) { *result = co_await showing; }
  static std::optional<bool> Await(Task<bool> showing, double seconds) {
    const auto result = std::make_shared<std::optional<bool>>();
    Note(std::move(showing), result).Forget();
    // Stops at the result or at the time limit, whichever comes first. In the latter case the
    // optional stays empty, which is different from false.
    Loop::RunUntil([&] { return result->has_value(); }, seconds);
    return *result;
  }
};

TEST_F(AdLayer, StartsInItsOrderAndKeepsItsKeyToItself) {
  StartAds();
  const Texts calls = Calls();
  // Only the first eight calls have a fixed order here; whatever loads afterwards is left open.
  EXPECT_THAT(Texts(calls.begin(), calls.begin() + 8),
              ElementsAre("AdMediation.SetVerboseLogging", "AdQuality.Start", "AdMediation.SetHasUserConsent",
                          "AdMediation.SetKey", "AdMediation.SetUserId", "AdMediation.Initialize",
                          "AdMediation.SetCreativeDebugger", "BidPartner.Start"));
  // Searches all recorded calls, including the SetKey listed above, so its record must leave the
  // key's text out.
  EXPECT_EQ(CountCalls("cccc"), 0) << "the key is nobody's business";
}

TEST_F(AdLayer, HearsWhetherThePlayersDataMayBeSold) {
  IDoNotSellFlagModifier& choice = project.Resolve<IDoNotSellFlagModifier>();
  // Made before the start, this choice has to be passed on exactly once when the ads start. The
  // later change reaches the network at once, without another start.
  choice.UpdateDoNotSellFlag(true, true);
  StartAds();
  EXPECT_THAT(Calls("SetDoNotSell"), testing::SizeIs(1));
  EXPECT_EQ(CountCalls(R"("doNotSell":true)"), 1);
  choice.UpdateDoNotSellFlag(false, true);
  EXPECT_EQ(CountCalls(R"("doNotSell":false)"), 1);
}

TEST_F(AdLayer, AsksOneAdUnitAfterAnotherAndTheCheapestGetsTheBid) {
  // The order of the ids is the order of asking. "dear" and "fair" have no ad, so the run ends at
  // "cheap", the last one, which is also the only interstitial unit to get a bid parameter.
  Configure("AdUnitsSettings", R"({"androidInterstitialAdIds": ["dear", "fair", "cheap"],
                                   "androidRewardedAdIds": ["rewarded"], "androidBannerAdIds": ["banner"]})");
  StandIn::Script("AdMediation.dear", {R"({"loadError": "no fill"})"});
  StandIn::Script("AdMediation.fair", {R"({"loadError": "no fill"})"});
  std::vector<int64_t> latencies;
  // Subscribed before the start so the first load is heard. Three units are asked but there is
  // only one event, with one latency for the whole run.
  const Subscription loaded =
      project.Resolve<engine::Container>("AdvertisementModule")
          .Resolve<InterstitialAdLoader>()
          .OnAdLoaded.Subscribe([&](const CustomAdInfo& ad) { latencies.push_back(ad.waterfallFullLatency); });
  StartAds();
  Loop::RunFor(200);
  EXPECT_THAT(Calls("Load"), ElementsAre("dear", "rewarded", "fair", "cheap")) << "and the network repeats nothing";
  EXPECT_THAT(latencies, ElementsAre(3));
  EXPECT_THAT(Calls("SetLocalParameter"), ElementsAre("banner", "cheap", "rewarded"));
  EXPECT_EQ(ShowInterstitial(), true);
  EXPECT_EQ(CountCalls("BidPartner.RequestBid"), 3) << "one bid a run";
}

TEST_F(AdLayer, LoadsLaterAfterEachAdThatDidNotAppear) {
  // The network itself loads after a failure, so no load of the game's succeeds in between.
  const std::string noFill = R"({"loadError": "no fill"})", broken = R"({"displayError": "broken"})";
  // The first load finds nothing and the network's own repeat gets an ad that breaks on display;
  // the second pair does the same for the longer pause.
  StandIn::Script("AdMediation.interstitial", {noFill, broken, noFill, broken});
  StartAds();
  for (const double pause : {2.0, 4.0}) {
    ASSERT_TRUE(Loop::RunUntil([&] { return project.Resolve<IInterstitialAdFacade>().IsAdReady(); }));
    EXPECT_EQ(ShowInterstitial(), false);
    // Counted after the failed display, so that only the delayed load can raise the number.
    const auto loads = Calls("AdMediation.Load").size();
    // Brackets the pause by 0.2 s on both sides: no load by 1.8 s, one by 2.2 s, and after the
    // second failure 3.8 s and 4.2 s. The pause doubles.
    Loop::RunFor(pause - 0.2);
    EXPECT_EQ(Calls("AdMediation.Load").size(), loads);
    Loop::RunFor(0.4);
    EXPECT_EQ(Calls("AdMediation.Load").size(), loads + 1);
  }
  EXPECT_EQ(CountCalls("interstitial ad not started"), 2);
}

// With either strategy, by the settings that choose it.
class AdFaults : public AdLayer, public testing::WithParamInterface<const char*> {};

// Whatever goes wrong, an ad must report exactly one result within its time and leave the game
// running at normal speed.
TEST_P(AdFaults, EndEachAdOnceAndPlayGoesOn) {
  Configure("AdsSettings", GetParam());
  // The expected result doesn't simply follow from there being a fault: "no end" and "two ends"
  // still bring the reward, while "late reward" doesn't.
  const struct {
    const char* plan;
    bool isRewarded;
    double seconds;  // at most so long the player waits
  } rows[] = {
      {"{}", true, 3.2},
      {R"({"isRewarded": false})", false, 3.2},
      {R"({"loadError": "no fill"})", false, 3.2},
      {R"({"displayError": "broken"})", false, 0.1},
      {R"({"fault": "no end"})", true, 9},
      {R"({"fault": "two ends"})", true, 3.2},
      {R"({"fault": "late reward"})", false, 3.2},
      {R"({"fault": "throws"})", false, 0.1},
      {R"({"seconds": 300})", true, 301},
      {R"({"fault": "silent load"})", false, 3.2},  // the last, as there is no ad any more
  };
  IRewardedAdFacade& ads = project.Resolve<IRewardedAdFacade>();
  // Collects each reported end, so that a missing one and a double one both show.
  std::vector<bool> ends;
  const Subscription ended = ads.AdCompletedWithResult.Subscribe([&](bool result) { ends.push_back(result); });
  StartAds();
  for (const auto& row : rows) {
    SCOPED_TRACE(row.plan);
    Loop::RunFor(140);  // also the network repeats a failed load at last
    // The order matters. The plan is set, then showing the old ad makes the next load take it up;
    // 0.2 s later "{}" is set for the load after that. Setting "{}" any sooner could replace the
    // plan before it was used.
    StandIn::Script("AdMediation.rewarded", {row.plan});
    ShowRewarded();  // the ad that was loaded before
    Loop::RunFor(0.2);
    StandIn::Script("AdMediation.rewarded", {"{}"});
    // Drops the end of the previous ad, so only the scripted one is counted.
    ends.clear();
    // An ad that doesn't end in time gives an empty optional, which equals neither true nor false,
    // so rows that expect false can't pass by a timeout.
    EXPECT_EQ(ShowRewarded(row.seconds), row.isRewarded);
    // Leaves time for a second end to arrive before the ends are counted.
    Loop::RunFor(1);
    EXPECT_THAT(ends, ElementsAre(row.isRewarded));
    EXPECT_EQ(engine::Time::Scale(), 1);
  }
}
INSTANTIATE_TEST_SUITE_P(Strategies, AdFaults, testing::Values("{}", R"({"adUnitsLogic": 1})"));

TEST_F(AdLayer, TellsAnAdFromItsLoadToItsRevenue) {
  Configure("AppsFlyerSettings", R"({"interstitialAdEnded": [1], "rewardedEnded": [1]})");
  // Turned on before any ad is shown, so that the first one already counts.
  project.Resolve<IAppsFlyerAnalytics>().SetTrackingEnabled(true);
  StartAds();
  EXPECT_EQ(ShowInterstitial(), true);
  EXPECT_EQ(ShowRewarded(), true);
  EXPECT_EQ(CountCalls("interstitial_ad_ended_1"), 1);
  EXPECT_EQ(CountCalls("rewarded_ad_ended_1"), 0) << "the current one counts with the next";
  // Gives the next rewarded ad a moment to load.
  Loop::RunFor(0.1);
  EXPECT_EQ(ShowRewarded(), true);
  EXPECT_EQ(CountCalls("rewarded_ad_ended_1"), 1);
  for (const char* const event : {"interstitial ad started", "interstitial ad ended"})
    EXPECT_EQ(CountCalls(event), 1) << event;
  // One interstitial and two rewarded ads were shown, so each revenue report comes three times.
  // The 0.01 of an ad appears as 0.0099 in the second, one hundredth less.
  for (const char* const revenue : {R"("currency":"USD","revenue":0.01)", R"("name":"revenue total","amount":0.0099)"})
    EXPECT_EQ(CountCalls(revenue), 3) << revenue;
  EXPECT_EQ(CountCalls(R"("is reward received":true)"), 2);
}

// Selects the pools and gives three interstitial units different prices. The dearest is the middle
// one, so choosing by price can't be mistaken for choosing the first or the last.
class AdPools : public AdLayer {
 protected:
  void StartPools(const std::string& more = "", const char* firstOfA = R"({"revenue": 0.01})") {
    Configure("AdUnitsSettings",
              R"({"androidInterstitialAdIds": ["a", "b", "c"], "androidRewardedAdIds": ["rewarded"]})");
    // The extra text is pasted in before the closing brace, so it must be empty or begin with a
    // comma, as in , "flexibleAd": 1.
    Configure("AdsSettings", R"({"adUnitsLogic": 1, "interRegLimit": 1)" + more + "}");
    StandIn::Script("AdMediation.a", {firstOfA});
    StandIn::Script("AdMediation.b", {R"({"revenue": 0.03})"});
    StandIn::Script("AdMediation.c", {R"({"revenue": 0.02})"});
    StartAds();
  }
};

TEST_F(AdPools, LoadInTurnAndShowTheDearestAd) {
  StartPools();
  // Rewarded loads run alongside, so they are filtered out before the order of the others is
  // compared.
  const Texts loads = Calls("AdMediation.Load");
  Texts interstitials;
  for (const std::string& unit : loads)
    if (unit != "rewarded") interstitials.push_back(unit);
  EXPECT_THAT(interstitials, ElementsAre("a", "b", "c"));
  EXPECT_EQ(ShowInterstitial(), true);
  EXPECT_THAT(Calls("Show"), ElementsAre("b"));
  // "b" has just been shown, so being Ready a second later means that its pool has loaded a new
  // ad.
  Loop::RunFor(1);
  // Lets all log lines through, as the check below reads the state from the log.
  Log::AllowAll();
  project.Resolve<IBigAdProvider>().LogAllAdUnits();
  EXPECT_TRUE(lines.Has("[b] State: Ready"));
}

TEST_F(AdPools, GoOnAfterAFailedLoadAndGiveNoRewardUnearned) {
  StandIn::Script("AdMediation.rewarded", {R"({"isRewarded": false})"});
  // "a" fails to load, yet the units after it are still asked, and "b" at 0.03 wins over "c" at
  // 0.02.
  StartPools("", R"({"loadError": "no fill"})");
  EXPECT_EQ(ShowInterstitial(), true);
  EXPECT_THAT(Calls("Show"), ElementsAre("b"));
  EXPECT_EQ(ShowRewarded(), false);
}

TEST_F(AdPools, LetAnInterstitialServeForAReward) {
  // With this setting a request for a reward may be met by an interstitial. "b" is shown and the
  // player is rewarded as usual.
  StartPools(R"(, "flexibleAd": 1)");
  EXPECT_EQ(ShowRewarded(), true);
  EXPECT_THAT(Calls("Show"), ElementsAre("b"));
  EXPECT_EQ(CountCalls(R"("is interstitial":true)"), 2);
  EXPECT_EQ(CountCalls(R"("is reward received":true)"), 1);
}

// The empty id is dropped, a delay of -5 becomes 0, a recache timeout of -1 becomes 60 and -3
// requests become 1. Retry timeouts are mended one by one: "b" keeps its 3 while -9 turns into 60,
// and "a", which has no entry, gets a single 60.
TEST(AdPoolParams, TakeTheUsualValueForWhatMakesNoSense) {
  const AdPoolParams params({"a", "", "b"}, -5, -1, -3, {{"b", {3, -9}}}, "b");
  EXPECT_THAT(params.adUnits, ElementsAre("a", "b"));
  EXPECT_EQ(params.initializeDelayInSec, 0);
  EXPECT_EQ(params.recacheTimeoutInSec, 60);
  EXPECT_EQ(params.maxRequests, 1);
  EXPECT_THAT(params.For("a").retryTimeoutsInSec, ElementsAre(60));
  EXPECT_THAT(params.For("b").retryTimeoutsInSec, ElementsAre(3, 60));
}

}  // namespace
}  // namespace game
