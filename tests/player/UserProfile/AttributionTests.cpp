#include <gmock/gmock.h>

#include "engine/data/Files.h"
#include "engine/scene/Scenes.h"
#include "game/player/UserProfile/Feature/AttributionInstaller.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

using engine::StandIn;
using testing::ElementsAre;
using testing::Pair;

class AttributionTest : public testing::Test {
 protected:
  AttributionTest() {
    StandIn::Reset();
    engine::Files::SetDataFolder(folder);
    project.Install<AttributionInstaller>();
    project.Initialize();
  }
  ~AttributionTest() override {
    project.Dispose();
    for (const auto& root : engine::Scenes::Roots()) root->Destroy();
    Loop::Shutdown();
  }
  engine::IAttribution& Service() { return project.Resolve<engine::IAttribution>(); }
  IAttributionWrapper& Wrapper() { return project.Resolve<IAttributionWrapper>(); }
  void Receive(const std::string& json) { Service().ConversionDataReceived.Raise(json); }

  const engine::TestFolder folder;
  engine::LogCapture log;
  engine::Container project;
};

TEST_F(AttributionTest, TellsWhereThePlayerCameFrom) {
  std::vector<std::string> news;
  const auto data = Wrapper().OnAttributionDataReceived.Subscribe(
      [&](const auto& values) { news.push_back(std::to_string(values.size()) + " values"); });
  const auto source = Wrapper().MediaSourceReceived.Subscribe([&](const std::string& name) {
    news.push_back(name + " of " + Wrapper().CachedConversionData().at("campaign"));
  });
  Wrapper().Initialize();
  EXPECT_TRUE(Wrapper().IsInitialized());
  EXPECT_FALSE(Wrapper().IsMediaSourceExists());

  Receive(R"({"media_source":"friends","campaign":"spring","clicks":3,"first":true,"ad":null})");
  EXPECT_THAT(news, ElementsAre("4 values", "friends of spring"));
  EXPECT_THAT(Wrapper().CachedConversionData(), ElementsAre(Pair("campaign", "spring"), Pair("clicks", "3"),
                                                            Pair("first", "true"), Pair("media_source", "friends")));

  Receive(R"({"media_source":null})");
  Receive("no JSON");
  EXPECT_EQ(Wrapper().CachedMediaSource(), "friends");
  EXPECT_THAT(news, ElementsAre("4 values", "friends of spring", "0 values"));
}

TEST_F(AttributionTest, TheServicesOwnAnswerArrivesAfterTheStart) {
  StandIn::Script("Attribution.ConversionData", {R"({"media_source":"a poster"})"});
  Wrapper().Initialize();
  EXPECT_TRUE(Loop::RunUntil([&] { return Wrapper().CachedMediaSource() == "a poster"; }, 1));
}

TEST_F(AttributionTest, ThereIsOneSceneObjectAndWithoutItNothingStarts) {
  const auto first = AttributionSceneObject::Instance();
  const auto second = engine::CreateComponent<AttributionSceneObject>(project, "another");
  EXPECT_FALSE(second);
  ASSERT_EQ(AttributionSceneObject::Instance(), first);

  first->Owner().Destroy();
  Wrapper().Initialize();
  EXPECT_FALSE(Wrapper().IsInitialized());
  EXPECT_TRUE(Wrapper().CachedConversionData().empty());
  EXPECT_TRUE(StandIn::Calls().empty());
}

TEST_F(AttributionTest, OnlyDeepLinksWithValuesArePassedOn) {
  int links = 0;
  const auto heard = AttributionSceneObject::Instance()->OnDeepLinkReceived.Subscribe([&](const auto&) { ++links; });
  Wrapper().Initialize();
  using Status = engine::IAttribution::LinkStatus;
  Service().DeepLinkReceived.Raise({Status::Found, true, {}});
  Service().DeepLinkReceived.Raise({Status::NotFound, false, {{"page", int64_t{2}}}});
  EXPECT_EQ(links, 0);
  Service().DeepLinkReceived.Raise({Status::Found, false, {{"page", int64_t{2}}}});
  EXPECT_EQ(links, 1);
  EXPECT_TRUE(log.Has("Deep link key: page value: 2"));
  EXPECT_THAT(StandIn::Calls().back(), testing::HasSubstr("This is a direct deep link"));
}

}  // namespace
}  // namespace game
