#include <gtest/gtest.h>

#include "engine/data/Log.h"
#include "game/online/Configurations/Feature/AppVersionUtility.h"
#include "game/online/Configurations/Feature/ConfigsEndpointBuilder.h"
#include "game/online/Configurations/Feature/UserSegmentService.h"
#include "game/online/ProjectItems/Infrastructure/ConfigBatchRequestFactory.h"
#include "tests/base/Helpers/ScriptedDebugMode.h"

namespace game {
namespace {

TEST(ConfigBatchRequest, NamesWhatIsWanted) {
  ConfigBatchRequest request;
  EXPECT_EQ(request.ToQueryUrl("https://host"), "https://host");
  request.AddCollection("GameplaySettings")
      .AddCollection(" ")
      .AddRangeWithLinkedCollection("GlobalJourneyLevelsCollection", 100, 100, "LevelLocalizationENCollection")
      .AddRangeWithLinkedCollection("GlobalJourneyLevelsCollection", 0, 1, "")
      .AddRangeWithLinkedCollection("GlobalJourneyLevelsCollection", 0, 50, "LevelLocalizationDECollection");
  EXPECT_EQ(request.ToString(),
            "GameplaySettings,GlobalJourneyLevelsCollection[100:200],LevelLocalizationENCollection,"
            "GlobalJourneyLevelsCollection[0:50],LevelLocalizationDECollection");
  EXPECT_EQ(request.GetAllCollections(),
            std::vector<std::string>({"GameplaySettings", "GlobalJourneyLevelsCollection",
                                      "LevelLocalizationENCollection", "LevelLocalizationDECollection"}));
  EXPECT_EQ(ConfigBatchRequest().AddRangeWithLinkedCollection("A", 0, 9, "B").ToQueryUrl("https://host/a"),
            "https://host/a?q=A%5B0%3A9%5D%2CB");
  EXPECT_EQ(ConfigBatchRequestFactory::Build().GetAllCollections().size(), 26u);
}

TEST(ConfigsEndpoint, DependsOnTheDebugLink) {
  engine::LogCapture log;
  ScriptedDebugMode link;
  ConfigsSettings settings{.contentHost = "cdn", .storageHost = "storage", .packageId = "app", .appVersion = "1"};
  ConfigsEndpointBuilder builder(link, settings);
  EXPECT_EQ(builder.BuildConfigsEndpoint(" "), "https://cdn/configs/app/prod");
  EXPECT_EQ(builder.BuildConfigsEndpoint("proxy:81/a"), "https://proxy:81/a/configs/app/prod");
  link.arguments = {{"skipCDN", ""}, {"configsEnvironment", "Prod"}};
  EXPECT_EQ(builder.BuildConfigsEndpoint(""), "https://storage/configs-Prod/app/Prod");
  link.arguments = {{"configsEnvironment", "../other"}};
  EXPECT_EQ(builder.BuildConfigsEndpoint(""), "https://cdn/configs/app/prod");
}

TEST(AppVersion, IsComparedNumberByNumber) {
  struct {
    const char* bound;
    const char* app;
    bool isAtLeast;
    bool isAtMost;
  } cases[] = {{"", "1.2", true, true},      {"1.2", "1.2.9", true, true},  {"1.2", "1.3", true, false},
               {"1.10", "1.9", false, true}, {"1.2.0", "1.2", true, true},  {"1.x", "1.0", true, true},
               {"2", "1.99", false, true},   {"1..1", "1.0.1", true, true}, {"99999999999", "0", true, true}};
  for (const auto& c : cases) {
    SCOPED_TRACE(std::string(c.bound) + " " + c.app);
    EXPECT_EQ(AppVersionUtility::VersionLessOrEqual(c.bound, c.app), c.isAtLeast);
    EXPECT_EQ(AppVersionUtility::VersionHigherOrEqual(c.bound, c.app), c.isAtMost);
  }
}

// Draws the last item, and keeps the weights.
struct LastItem final : IWeightedSelectionService {
  size_t Draw(const std::vector<int>& weights, Rule) override {
    drawn = weights;
    return weights.size() - 1;
  }
  void ReportFallback() override {}
  std::vector<int> drawn;
};

SegmentFileEntity Segment(const std::string& name, SegmentProperties properties) {
  properties.id = name;
  properties.android = !properties.ios;
  if (!properties.weight) properties.weight = 1;
  return {name, {}, properties};
}

class UserSegment : public testing::Test {
 protected:
  engine::LogCapture log;
  LastItem selection;
  ConfigsSettings settings;
  UserSegmentService service{selection, settings};
};

TEST_F(UserSegment, IsChosenByWhoThePlayerIs) {
  service.SetSegments({
      Segment("default", {}),
      Segment("all", {}),
      Segment("more", {}),
      Segment("unweighted", {.weight = -1}),
      Segment("iphone", {.ios = true}),
      Segment("new", {.minVersion = "1.0.1"}),
      Segment("old", {.maxVersion = "0.9"}),
      Segment("tv", {.allowedMediaSources = {"tv"}}),
      Segment("german", {.countryCodes = {"de", "AT"}}),
      Segment("moved", {.forceGoToSegment = "all"}),
      Segment("notFrench", {.exceptCountryCodes = {"FR"}}),
  });
  struct {
    UserSegmentData user;
    const char* segment;
  } cases[] = {
      {{}, "default"},
      {{.isUserNewlyCreated = true}, "notFrench"},
      {{.isUserNewlyCreated = true, .userCountryCodes = {"fr"}}, "all"},  // drawn is "moved"
      {{.isUserNewlyCreated = true, .userCountryCodes = {"DE"}}, "german"},
      {{.mediaSource = "tv"}, "tv"},
      {{.mediaSource = "radio"}, "notFrench"},
      {{.segmentName = "more"}, "more"},
      {{.segmentName = "moved"}, "all"},
      {{.segmentName = "default"}, "default"},
      {{.segmentName = "more", .mediaSource = "tv"}, "tv"},  // the source has only now become known
      {{.segmentName = "more", .mediaSource = "tv", .prevMediaSource = "tv"}, "more"},
      {{.segmentName = "more", .userCountryCodes = {"AT"}, .needToUpdateSegmentByLocation = true}, "german"},
      {{.segmentName = "gone"}, "notFrench"},
  };
  for (const auto& c : cases)
    EXPECT_EQ(service.UpdateUserSegment(c.user), c.segment) << c.user.segmentName << " " << c.user.mediaSource;
}

TEST_F(UserSegment, BadListsEndInTheDefault) {
  service.SetSegments(
      {Segment("a", {.weight = -1, .forceGoToSegment = "b"}), Segment("b", {.weight = -1, .forceGoToSegment = "a"})});
  EXPECT_EQ(service.UpdateUserSegment({.segmentName = "a"}), "b");  // a circle
  EXPECT_EQ(service.UpdateUserSegment({.isUserNewlyCreated = true}), "default");
  service.SetSegments({Segment("a", {.weight = 2147483647}), Segment("b", {.weight = 2147483647})});
  service.UpdateUserSegment({.isUserNewlyCreated = true});
  EXPECT_LE(int64_t{selection.drawn[0]} + selection.drawn[1], 2147483647);
}

}  // namespace
}  // namespace game
