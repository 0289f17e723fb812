#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/net/ScriptedTransport.h"
#include "engine/scene/SceneTree.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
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
  Log::SetExceptionsOnly(false);
  engine::Http::SetTransport(
      std::make_shared<engine::ScriptedTransport>([](const engine::HttpRequest&) { return engine::HttpAnswer{200}; }));
  StandIn::Script("Consent.Initialize", {R"({"error": "no server"})", R"({"shouldCollect": true})"});
  int answers = 0;
  const auto subscription = consent.OnConsentResponseReceived.Subscribe([&] { ++answers; });
  Launch();
  EXPECT_EQ(answers, 1);
  EXPECT_TRUE(lines.Has("error: [Usercentrics] initialize error: no server"));
  EXPECT_FALSE(consent.IsUserHasTcf());

  StandIn::Script("Consent.RequestTcfString", {"\"CPXxRfA\""});
  const Task<> again = consent.CheckConsentAsync();
  EXPECT_TRUE(Loop::RunUntil([&] { return again.IsFinished() && consent.IsUserHasTcf(); }));
  EXPECT_EQ(answers, 2);
}

TEST_F(Consent, OutsideTheUsaThereIsNothingToChoose) {
  Launch();
  IDoNotSellFlagProvider& provider = project.Resolve<IDoNotSellFlagProvider>();
  EXPECT_EQ(provider.GetDoNotSellFlag(), std::nullopt);
  provider.Initialize();
  EXPECT_EQ(provider.GetDoNotSellFlag(), false);
  IDoNotSellFlagModifier& modifier = project.Resolve<IDoNotSellFlagModifier>();
  EXPECT_FALSE(modifier.CanModify());
  modifier.UpdateDoNotSellFlag(true, false);
  EXPECT_EQ(provider.GetDoNotSellFlag(), false);
  EXPECT_THAT(Reports(), ElementsAre());
}

TEST_F(Consent, InTheUsaTheDeviceOverrulesThePlayer) {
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
  StandIn::Script("Consent.IsAdTrackingLimited", {"true"});
  engine::SceneTree::SetFocus(false);
  engine::SceneTree::SetFocus(true);
  EXPECT_EQ(provider.GetDoNotSellFlag(), true);
  EXPECT_FALSE(modifier.CanModify());
  StandIn::Script("Consent.IsAdTrackingLimited", {"false"});
  engine::SceneTree::SetFocus(false);
  engine::SceneTree::SetFocus(true);
  EXPECT_EQ(provider.GetDoNotSellFlag(), false);
  EXPECT_THAT(Reports(), ElementsAre("forbidden", "allowed", "forbidden", "allowed"));
}

}  // namespace
}  // namespace game
