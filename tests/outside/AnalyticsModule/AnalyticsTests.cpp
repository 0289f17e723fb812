/*
 * Checks what the analytics modules hand to the services behind them, read from the calls that
 * StandIn records as text. A test takes a module from the project, triggers it and asks Calls for
 * the records of one operation. Each question moves on to the end of the shared record and passes
 * over other operations on the way, so those can't be asked for afterwards.
 */
#include <gmock/gmock.h>

#include "engine/scene/SceneTree.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/ISessionIdAnalytics.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using engine::StandIn;
using testing::ElementsAre;
using testing::HasSubstr;

class Analytics : public GameModules {
 protected:
  // The calls to an operation since the last question, without its name.
  std::vector<std::string> Calls(const std::string& operation) {
    const std::string start = R"({"call":")" + operation + "\",";
    std::vector<std::string> found;
    for (; _seen < StandIn::Calls().size(); ++_seen)
      if (StandIn::Calls()[_seen].starts_with(start)) found.push_back(StandIn::Calls()[_seen].substr(start.size()));
    return found;
  }

 private:
  // Starts at the present end, so calls made while the modules were set up don't count.
  size_t _seen = StandIn::Calls().size();
};

TEST_F(Analytics, AppAnalyticsGetsOnlyWhatItsRulesAllow) {
  Log::AllowAll();
  IFirebaseAnalyticsAdapter& adapter = project.Resolve<IFirebaseAnalyticsAdapter>();
  // Not sent, and not kept for later either: the first count in the loop below covers this call
  // too and still is 1.
  adapter.LogEvent("level_completed");
  EXPECT_TRUE(lines.Has("because the Firebase Analytics is not initialized."));
  const Task<> starting = adapter.Initialize("42");
  EXPECT_TRUE(Loop::RunUntil([&] { return starting.IsFinished(); }));

  const std::string longest(40, 'a');
  // Names may have 40 characters but not 41, and letters of other alphabets pass. A digit or
  // underscore can't come first, and reserved names and prefixes are refused. "Google_level"
  // passes because of its capital.
  const struct {
    std::string name;
    bool isValid;
  } names[] = {{longest, true},          {longest + "a", false},
               {"ad_impression", true},  {"рівень", true},
               {"1st_level", false},     {"_level", false},
               {"session_start", false}, {"ga_level", false},
               {"Google_level", true},   {"", false}};
  for (const auto& [name, isValid] : names) {
    adapter.LogEvent(name);
    EXPECT_EQ(Calls("AppAnalytics.SendEvent").size(), isValid ? 1u : 0u) << name;
  }

  adapter.LogEvent("gift", "first_open", "yes");
  adapter.LogEvent("gift", "count", int64_t{0});
  EXPECT_THAT(Calls("AppAnalytics.SendEvent"), ElementsAre(HasSubstr(R"("count","value":0)")));
  // Of several parameters the bad ones, a text of 101 characters and an empty one, are left out
  // and the event is sent with the rest. Where the only parameter is bad, as with first_open
  // above, nothing is sent. A zero is a proper value.
  adapter.LogEvent("gift", {{"note", std::string(101, 'x')}, {"price", 0.5}, {"empty", ""}});
  EXPECT_THAT(Calls("AppAnalytics.SendEvent"),
              ElementsAre(HasSubstr(R"("parameters":[{"name":"price","value":0.5}])")));
  adapter.SetUserProperty("language", "uk");
  adapter.SetUserProperty("language", std::string(37, 'x'));
  adapter.SetUserProperty(std::string(25, 'x'), "uk");
  EXPECT_EQ(Calls("AppAnalytics.SetUserProperty").size(), 1u);
}

TEST_F(Analytics, AttributionHearsOfPurchasesOnceItMay) {
  IAppsFlyerAnalytics& attribution = project.Resolve<IAppsFlyerAnalytics>();
  engine::StoreProduct pack;
  pack.id = "hints";
  pack.price = 1.99;
  // Dropped while tracking is off, not saved up: only the two purchases after the permission are
  // found. The failed one must carry no revenue.
  attribution.PurchaseStatusEvent(pack, AppsFlyerPurchaseStatus::Completed, "pack");
  attribution.LogAdRevenue("network", 0.01, {});
  attribution.SetTrackingEnabled(true);
  attribution.PurchaseStatusEvent(pack, AppsFlyerPurchaseStatus::Failed, "pack");
  attribution.PurchaseStatusEvent(pack, AppsFlyerPurchaseStatus::Completed, "pack");
  const std::vector<std::string> calls = Calls("Attribution.SendEvent");
  ASSERT_EQ(calls.size(), 2u);
  EXPECT_THAT(calls[0], HasSubstr("purchase_failed"));
  EXPECT_THAT(calls[0], Not(HasSubstr("af_revenue")));
  EXPECT_THAT(calls[1], AllOf(HasSubstr(R"("af_revenue":"1.99")"), HasSubstr(R"("af_price":"1.99")")));
}

TEST_F(Analytics, EachSessionOfTheServiceCountsOnce) {
  ISessionIdAnalytics& sessions = project.Resolve<ISessionIdAnalytics>();
  const auto count = [&] { return Calls("ProductAnalytics.AddToUserProperty").size(); };
  StandIn::Script("ProductAnalytics.SessionId", {"7"});
  engine::SceneTree::SetFocus(false);
  EXPECT_EQ(count(), 0u) << "the service isn't ready";
  // The session that was open before the service was ready is counted now, once. Changes of focus
  // count again only when the id differs, so 7 adds nothing more and 8 adds one, though focus
  // changes twice.
  sessions.OnAmplitudeInitialized();
  EXPECT_EQ(count(), 1u);
  engine::SceneTree::SetFocus(true);
  EXPECT_EQ(count(), 0u);
  StandIn::Script("ProductAnalytics.SessionId", {"8"});
  engine::SceneTree::SetFocus(false);
  engine::SceneTree::SetFocus(true);
  EXPECT_EQ(count(), 1u);
}

TEST_F(Analytics, AGiftTellsWhereItWasGiven) {
  IGiftActivityAnalytics& gifts = project.Resolve<IGiftActivityAnalytics>();
  gifts.SendGiftClaimedEvent(GiftPlacement::DailyGoals);
  // A placement among the parameters wins over the one derived from the enum. The value 99 has no
  // name of its own and is reported as "unknown".
  gifts.SendGiftClaimedEvent(GiftPlacement::HolidayStoryEvent, {{"placement", "album"}, {"chapter", int64_t{2}}});
  gifts.SendGiftClaimedEvent(static_cast<GiftPlacement>(99));
  EXPECT_THAT(Calls("ProductAnalytics.SendEvent"),
              ElementsAre(HasSubstr(R"("placement":"daily goals")"),
                          AllOf(HasSubstr(R"("placement":"album")"), HasSubstr(R"("chapter":2)")),
                          HasSubstr(R"("placement":"unknown")")));
}

}  // namespace
}  // namespace game
