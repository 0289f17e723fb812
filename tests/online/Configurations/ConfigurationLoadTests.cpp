#include <gtest/gtest.h>

#include "Folders.h"
#include "content/BatchFileEntityContainer.pb.h"
#include "content/GlobalJourneyLevelsCollection.pb.h"
#include "content/LevelLocalizationENCollection.pb.h"
#include "content/LocalizationCollection.pb.h"
#include "content/SegmentFileEntityContainer.pb.h"
#include "content/SegmentProperties.pb.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/net/ScriptedTransport.h"
#include "game/online/Configurations/Feature/ProtobufConfigsLoader.h"
#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"
#include "tests/TestFolder.h"
#include "tests/online/Configurations/GameStart.h"

namespace game {
namespace {

using engine::Files;

class ConfigurationLoad : public testing::Test {
 protected:
  ConfigurationLoad() {
    Files::SetDataFolder(folder);
    engine::Http::SetTransport(transport);
    Serve(1, R"({"errorsPerLevel": 3})");
  }
  ~ConfigurationLoad() override { Loop::Shutdown(); }

  // Serves two configurations as protocol buffers; the settings in this version.
  void Serve(int version, const std::string& settings) {
    content::SegmentProperties properties;
    properties.set_id("default");
    properties.set_android(true);
    content::SegmentFileEntityContainer segments;
    content::SegmentFileEntity& segment = *segments.add_items();
    segment.set_segmentname("default");
    segment.set_bytesegmentproperties(properties.SerializeAsString());
    content::BatchFileEntityContainer batches;
    const auto add = [&](const char* name, int v, const std::string& json) {
      content::ConfigVariantForSegment& link = *segment.add_linkedconfigs();
      content::BatchFileEntity& batch = *batches.add_items();
      link.set_configname(name);
      batch.set_config(name);
      link.set_variantname("default");
      batch.set_variantname("default");
      link.set_v(v);
      batch.set_v(v);
      batch.set_variantcontentbytes(ParseConfiguration(*FindConfigurationSchema(name), json)->SerializeAsString());
    };
    add("GameplaySettings", version, settings);
    add("LocalizationCollection", 1, R"([{"id": "hello", "en": "Hello"}])");
    bodies["/segments.dat.gz"] = segments.SerializeAsString();
    bodies["/batched/default.dat.gz"] = batches.SerializeAsString();
  }

  std::vector<std::string> Requests() const {
    std::vector<std::string> paths;
    for (const engine::HttpRequest& request : transport->requests) paths.push_back(PathOf(request.url));
    transport->requests.clear();
    return paths;
  }
  static std::string PathOf(const std::string& url) {
    const std::string address = "https://localhost/configs/com.phrasewalk.game/prod";
    EXPECT_TRUE(url.starts_with(address)) << url;
    return url.substr(address.size());
  }

  const engine::TestFolder folder;
  engine::LogCapture log;
  bool isOnline = true;
  std::map<std::string, std::string> bodies;  // by path
  const std::shared_ptr<engine::ScriptedTransport> transport =
      std::make_shared<engine::ScriptedTransport>([this](const engine::HttpRequest& request) -> engine::HttpAnswer {
        if (!isOnline) throw engine::HttpException(engine::HttpError::Connection, "no network");
        const auto body = bodies.find(PathOf(request.url));
        if (body == bodies.end()) return {.status = 404};
        return {.status = 200, .headers = {}, .body = body->second};
      });
};

TEST_F(ConfigurationLoad, TheSecondStartAsksOnlyWhetherSomethingIsNew) {
  {
    GameStart game;
    ASSERT_TRUE(game.Load());
    EXPECT_TRUE(log.Has("[Configurations] Configurations loaded by: Protobuf"));
    EXPECT_EQ(game.ErrorsPerLevel(), 3);
    EXPECT_EQ(game.container.Resolve<LocalizationCollection>().begin()->En(), "Hello");
    EXPECT_EQ(game.Manager().ConfigsVersions().at("GameplaySettings"),
              std::vector<ConfigVariantForSegment>({{"GameplaySettings", "default", 1}}));
    EXPECT_EQ(Requests(), std::vector<std::string>({"/segments.dat.gz", "/batched/default.dat.gz"}));
  }
  {
    GameStart game;
    ASSERT_TRUE(game.Load());
    EXPECT_EQ(game.ErrorsPerLevel(), 3);
    EXPECT_EQ(Requests(), std::vector<std::string>({"/segments.dat.gz"}));
  }
  Serve(2, R"({"errorsPerLevel": 4})");
  GameStart game;
  ASSERT_TRUE(game.Load());
  EXPECT_EQ(game.ErrorsPerLevel(), 4);
}

TEST_F(ConfigurationLoad, TheGamesOwnContentIsThere) {
  for (const char* path : {"/segments.dat.gz", "/batched/default.dat.gz"})
    bodies[path] = Files::Read(std::string(kGeneratedContentFolder) + "/configs" + path).value();
  GameStart game;
  ASSERT_TRUE(game.Load());
  const auto* level = game.container.Resolve<GlobalJourneyLevelsCollection>().TryGetItemAtIndex(0);
  ASSERT_TRUE(level);
  const auto& texts = game.container.Resolve<LevelLocalizationENCollection>();
  const auto text = std::ranges::find_if(texts, [&](const auto& item) { return item.Id() == level->LevelIdEn(); });
  ASSERT_NE(text, texts.end());
  EXPECT_FALSE(text->QuoteShort().empty());
}

TEST_F(ConfigurationLoad, TheLastGoodConfigurationServesWhenThereIsNoBetter) {
  ASSERT_TRUE(GameStart().Load());
  const std::string good = bodies["/batched/default.dat.gz"];
  Serve(2, R"({"errorsPerLevel": 5})");
  const std::string newer = bodies["/batched/default.dat.gz"];
  content::BatchFileEntityContainer foreign;
  ASSERT_TRUE(foreign.ParseFromString(newer));
  foreign.mutable_items(1)->set_variantcontentbytes("a text, not a message");

  for (const std::string& body : {newer.substr(0, newer.size() / 2), foreign.SerializeAsString(), std::string()}) {
    bodies["/batched/default.dat.gz"] = body;
    GameStart game;
    ASSERT_TRUE(game.Load());
    EXPECT_EQ(game.ErrorsPerLevel(), 3) << body.size();
  }
  isOnline = false;
  {
    GameStart game;
    ASSERT_TRUE(game.Load());
    EXPECT_EQ(game.ErrorsPerLevel(), 3);
  }
  isOnline = true;
  bodies["/batched/default.dat.gz"] = newer;
  GameStart game;
  ASSERT_TRUE(game.Load());
  EXPECT_EQ(game.ErrorsPerLevel(), 5);
}

TEST_F(ConfigurationLoad, ADamagedCacheIsFetchedAgain) {
  ASSERT_TRUE(GameStart().Load());
  const std::string file = folder + "/ProtoConfigs/GameplaySettings_default.dat.actk";
  ASSERT_TRUE(Files::Exists(file));
  Files::Write(file, "damaged");
  GameStart game;
  ASSERT_TRUE(game.Load());
  EXPECT_EQ(game.ErrorsPerLevel(), 3);
}

TEST_F(ConfigurationLoad, AFirstStartWaitsForTheServer) {
  isOnline = false;
  GameStart game;
  int errors = 0;
  game.Manager().RegisterErrorsObserver([&]() -> Task<> {
    isOnline = ++errors == 2;
    return CompletedTask();
  });
  ASSERT_TRUE(game.Load());
  EXPECT_EQ(game.ErrorsPerLevel(), 3);
  EXPECT_EQ(errors, 2);
  // Each provider is given up at the fifth failure.
  ASSERT_EQ(game.crashReports.messages.size(), 4u);
  EXPECT_TRUE(game.crashReports.messages[0].starts_with("Protobuf config didn't load."));
  EXPECT_EQ(game.crashReports.messages[1], "No one config provider loaded configs.Providers: 2");
}

constexpr char kJsonSegments[] = R"([{"SegmentName": "default", "segmentProperties": "{\"id\": \"default\"}",
    "linkedConfigs": [{"configName": "GameplaySettings", "variantName": "a", "v": 7}]}])";
constexpr char kJsonBatch[] = R"({"config": "GameplaySettings", "v": 7, "variantName": "a",
    "variantContent": "{\"errorsPerLevel\": 6, \"unknown\": 1}"})";

TEST_F(ConfigurationLoad, JsonServesWhereThereAreNoMessages) {
  bodies = {{"/segments.gz", kJsonSegments},
            {"/batched/default.gz.json", std::string("[") + kJsonBatch + "]"},
            {"/batched/default.gz", "neither JSON nor compressed"}};
  for (int start = 0; start < 2; ++start) {
    GameStart game;
    ASSERT_TRUE(game.Load());
    EXPECT_TRUE(log.Has("[Configurations] Configurations loaded by: Json"));
    EXPECT_EQ(game.ErrorsPerLevel(), 6);
    bodies.erase("/batched/default.gz.json");  // the second start has its cache
  }
}

TEST_F(ConfigurationLoad, ThePlainCacheOfAnOlderVersionServes) {
  bodies = {{"/segments.gz", kJsonSegments}};
  Files::Write(folder + "/Configs/segments.json", std::string("{\"SegmentFileElement\": ") + kJsonSegments + "}");
  Files::Write(folder + "/Configs/GameplaySettings_a.json", kJsonBatch);
  GameStart game;
  ASSERT_TRUE(game.Load());
  EXPECT_EQ(game.ErrorsPerLevel(), 6);
  EXPECT_EQ(Files::List(folder + "/Configs"), std::vector<std::string>({"GameplaySettings_a.actk", "segments.actk"}));
}

TEST_F(ConfigurationLoad, ACancelledLoadEndsSilently) {
  isOnline = false;
  GameStart game;
  CancellationTokenSource source;
  EXPECT_FALSE(game.Load(3, source.get_token()));
  source.request_stop();
  Loop::RunFor(2);
  Requests();
  isOnline = true;
  Loop::RunFor(10);
  EXPECT_TRUE(Requests().empty());
  EXPECT_FALSE(game.Manager().Inited());
  EXPECT_TRUE(game.crashReports.messages.empty());
}

TEST_F(ConfigurationLoad, PacksAreAddedToTheCacheOnce) {
  GameStart game;
  ASSERT_TRUE(game.Load());
  auto& loader = game.container.Resolve<ProtobufConfigsLoader>();
  const std::string cache = folder + "/Packs";
  const BaseConfigsLoader::Batches packs = {{"LocalizationCollection", 1, "default", "", "first"},
                                            {"LocalizationCollection", 1, "default", "", "second"},
                                            {"LocalizationCollection", 1, "default", "", ""}};
  const auto cached = [&] { return loader.LoadCachedBatchContainers(cache, {"LocalizationCollection", "Unknown"}); };
  const BaseConfigsLoader::Versions inUse = {{"LocalizationCollection", 1}};
  loader.PersistConfigBatchContainers(packs, cache, true, inUse);
  loader.PersistConfigBatchContainers(packs, cache, true, inUse);
  EXPECT_EQ(cached(), BaseConfigsLoader::Batches(packs.begin(), packs.begin() + 2));
  loader.PersistConfigBatchContainers({{"LocalizationCollection", 1, "default", "", "third"}}, cache, false, inUse);
  EXPECT_EQ(cached().size(), 2u);
}

TEST_F(ConfigurationLoad, NamesFromTheServerStayInTheCacheFolder) {
  content::BatchFileEntityContainer batches;
  ASSERT_TRUE(batches.ParseFromString(bodies["/batched/default.dat.gz"]));
  batches.add_items()->set_config("../../escaped");
  bodies["/batched/default.dat.gz"] = batches.SerializeAsString();
  ASSERT_TRUE(GameStart().Load());
  EXPECT_EQ(Files::List(folder + "/ProtoConfigs").size(), 4u);
}

}  // namespace
}  // namespace game
