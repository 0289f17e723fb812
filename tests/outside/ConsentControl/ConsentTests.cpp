/*
 * Checks consent and the do-not-sell flag by scripting what the platform answers, launching the
 * resolved services and then reading flags, log lines and recorded platform calls. Answers to
 * Consent.Initialize are scripted before Launch, because that is when they are asked for. Launch
 * pumps the loop until the task ends, and Reports turns the recorded calls into a short list that
 * can be compared in order. One test builds its own ConsentService over a hand-written platform,
 * so that it can hold back a single answer.
 */
#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/net/ScriptedTransport.h"
#include "engine/scene/SceneTree.h"
#include "game/outside/ConsentControl/Feature/ConsentService.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagModifier.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagProvider.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellStateHandler.h"
#include "game/player/UserProfile/Infrastructure/AdvertisementSettingsData.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using engine::StandIn;
using testing::ElementsAre;

class Consent : public GameModules {
 protected:
  // The game's calls to product analytics about the sale of data.
  std::vector<std::string> Reports() const {
    std::vector<std::string> reports;
    // Only calls with the status text count, in the order they were made. A call without the exact
    // text for a true toggle reads as "allowed", even if the key is absent.
    for (const std::string& call : StandIn::Calls())
      if (call.find("do not sell status changed") != call.npos)
        reports.push_back(call.find(R"("toggle state after":true)") != call.npos ? "forbidden" : "allowed");
    return reports;
  }
  void Launch() {
    const Task<> launching = consent.LaunchAsync(false);
    EXPECT_TRUE(Loop::RunUntil([&] { return launching.IsFinished(); }));
    EXPECT_TRUE(consent.IsInitialized());
  }

  IConsentService& consent = project.Resolve<IConsentService>();
};

TEST_F(Consent, AFailureIsTriedAgainAndMissingTcfDataHoldsNobody) {
  Log::AllowAll();
  engine::Http::SetTransport(
      std::make_shared<engine::ScriptedTransport>([](const engine::HttpRequest&) { return engine::HttpAnswer{200}; }));
  // The first attempt gets the error and the next one gets the second answer. Launch is expected
  // to cover both, so subscribers hear of one response while the log still shows the failure.
  StandIn::Script("Consent.Initialize", {R"({"error": "no server"})", R"({"shouldCollect": true})"});
  int answers = 0;
  const auto subscription = consent.OnConsentResponseReceived.Subscribe([&] { ++answers; });
  Launch();
  EXPECT_EQ(answers, 1);
  EXPECT_TRUE(lines.Has("error: [Usercentrics] initialize error: no server"));
  EXPECT_FALSE(consent.IsUserHasTcf());

  // Scripted answers are JSON, so the string carries its own quotes.
  StandIn::Script("Consent.RequestTcfString", {"\"CPXxRfA\""});
  const Task<> again = consent.CheckConsentAsync();
  // Waits for the flag as well as the task, since the end of the check alone would not show that
  // the string has been taken in.
  EXPECT_TRUE(Loop::RunUntil([&] { return again.IsFinished() && consent.IsUserHasTcf(); }));
  EXPECT_EQ(answers, 2);
}

// Keeps what advertisers may read to itself until a test tells it.
struct SlowPlatform final : engine::IConsent {
  void SetDebugMode(bool) override {}
  bool IsDebugMode() const override { return false; }
  Task<Status> Initialize() override { return CompletedTask(Status()); }
  bool IsInitialized() const override { return true; }
  Task<Response> ShowFirstLayer() override { return CompletedTask(Response()); }
  // The one call that stays open: its task finishes when a test sets a result on tcfString. The
  // other calls answer at once, so nothing else can delay a launch.
  Task<std::optional<std::string>> RequestTcfString() override { return tcfString.Wait(); }
  bool IsAdTrackingLimited() override { return false; }

  engine::CompletionSource<std::optional<std::string>> tcfString;
};

TEST_F(Consent, NobodySpeaksForAPlayerWhoseAnswerIsOnItsWay) {
  // Declared before the service that is built on it, so that it is destroyed later.
  SlowPlatform platform;
  const auto slow = std::make_shared<ConsentService>(platform, project.Resolve<IInternetConnectionChecker>(),
                                                     project.Resolve<INavigation>());
  slow->LaunchAsync(false, {}).Forget();
  ASSERT_TRUE(Loop::RunUntil([&] { return slow->IsInitialized(); }));
  // The request is still open here. The service counts as initialized and says yes to TCF until
  // the platform has answered.
  EXPECT_TRUE(slow->IsUserHasTcf());
  platform.tcfString.SetResult(std::nullopt);
  // The loop is not run after SetResult, so the answer must take effect within that call.
  EXPECT_FALSE(slow->IsUserHasTcf());
}

TEST_F(Consent, OutsideTheUsaThereIsNothingToChoose) {
  Launch();
  IDoNotSellFlagProvider& provider = project.Resolve<IDoNotSellFlagProvider>();
  // An empty optional means that nothing is decided yet, which is different from false.
  EXPECT_EQ(provider.GetDoNotSellFlag(), std::nullopt);
  provider.Initialize();
  EXPECT_EQ(provider.GetDoNotSellFlag(), false);
  IDoNotSellFlagModifier& modifier = project.Resolve<IDoNotSellFlagModifier>();
  EXPECT_FALSE(modifier.CanModify());
  // Where the player can't choose, the update is ignored: the flag stays false and nothing is
  // reported.
  modifier.UpdateDoNotSellFlag(true, false);
  EXPECT_EQ(provider.GetDoNotSellFlag(), false);
  EXPECT_THAT(Reports(), ElementsAre());
}

TEST_F(Consent, InTheUsaTheDeviceOverrulesThePlayer) {
  // The country code is given in lower case and must still count as the USA.
  StandIn::Script("Consent.Initialize", {R"({"countryCode": "us"})"});
  Launch();
  IDoNotSellFlagProvider& provider = project.Resolve<IDoNotSellFlagProvider>();
  IDoNotSellFlagModifier& modifier = project.Resolve<IDoNotSellFlagModifier>();
  provider.Initialize();
  project.Resolve<IDoNotSellStateHandler>().Initialize();
  EXPECT_EQ(provider.GetDoNotSellFlag(), false);
  EXPECT_THAT(Reports(), ElementsAre()) << "the first answer is no change";

  modifier.UpdateDoNotSellFlag(true, false);
  EXPECT_TRUE(project.Resolve<IUserProfile>().Get<AdvertisementSettingsData>().userDoNotSell);
  modifier.UpdateDoNotSellFlag(false, false);
  // The new device setting is noticed when the game regains focus, so each change is followed by
  // losing and regaining it.
  StandIn::Script("Consent.IsAdTrackingLimited", {"true"});
  engine::SceneTree::SetFocus(false);
  engine::SceneTree::SetFocus(true);
  EXPECT_EQ(provider.GetDoNotSellFlag(), true);
  EXPECT_FALSE(modifier.CanModify());
  StandIn::Script("Consent.IsAdTrackingLimited", {"false"});
  engine::SceneTree::SetFocus(false);
  engine::SceneTree::SetFocus(true);
  // The player's own last choice was false, and it applies again once the device no longer limits
  // tracking.
  EXPECT_EQ(provider.GetDoNotSellFlag(), false);
  // Two reports come from the player's choices, true and then false, and two from the device limit
  // going on and off.
  EXPECT_THAT(Reports(), ElementsAre("forbidden", "allowed", "forbidden", "allowed"));
}

}  // namespace
}  // namespace game
