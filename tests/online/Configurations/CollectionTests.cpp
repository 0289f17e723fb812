#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "content/AppsFlyerSettings.pb.h"
#include "content/GameplaySettings.pb.h"
#include "content/GlobalJourneyLevelsCollection.pb.h"
#include "content/LevelLocalizationENCollection.pb.h"
#include "engine/core/Container.h"
#include "engine/data/Log.h"
#include "game/online/Configurations/Feature/ConfigurationsGlobalInstaller.h"
#include "game/online/Configurations/Infrastructure/MessageParser.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"

namespace game {
namespace {

using google::protobuf::FieldDescriptor;
using google::protobuf::Message;

constexpr auto kJson = ConfigurationContentType::Json;

void Load(IConfigurationConsumer& consumer, const std::vector<ConfigDataStructure>& variants) {
  consumer.AddConfigurationData(variants);
  consumer.ConsumeConfigurationData(variants.front());
}

// JSON with every field of a message; lists have two elements.
std::string SampleOf(const google::protobuf::Descriptor& message) {
  std::string json;
  for (int i = 0; i < message.field_count(); ++i) {
    const FieldDescriptor& field = *message.field(i);
    std::string value = std::to_string(i + 1);
    if (field.cpp_type() == FieldDescriptor::CPPTYPE_MESSAGE) value = SampleOf(*field.message_type());
    if (field.cpp_type() == FieldDescriptor::CPPTYPE_STRING) value = "\"text " + value + "\"";
    if (field.cpp_type() == FieldDescriptor::CPPTYPE_BOOL) value = "true";
    if (field.is_repeated()) value = "[" + value + "," + value + "]";
    json += (json.empty() ? "\"" : ",\"") + field.name() + "\":" + value;
  }
  return "{" + json + "}";
}

TEST(Configurations, AllReadAlikeFromBytesAndJson) {
  engine::Container byBytes, byJson;
  byBytes.Install<ConfigurationsGlobalInstaller>();
  byJson.Install<ConfigurationsGlobalInstaller>();
  for (const ConfigurationSchema& schema : ConfigurationSchemas()) {
    SCOPED_TRACE(schema.name);
    std::string json = SampleOf(*schema.prototype.GetDescriptor());
    if (schema.isCollection) json = json.substr(json.find('['), json.rfind(']') + 1 - json.find('['));
    const std::string bytes = ParseConfiguration(schema, json)->SerializeAsString();
    ASSERT_FALSE(bytes.empty());

    const auto content = [&](engine::Container& container, const ConfigDataStructure& variant) {
      auto& consumer = container.Resolve<IConfigurationConsumer>(schema.name);
      Load(consumer, {variant});
      std::vector<std::string> messages;
      if (const auto* settings = dynamic_cast<const ConfigurationSettingsBase*>(&consumer))
        messages.push_back(settings->GetVariant("a")->SerializeAsString());
      else
        for (const Message* item : dynamic_cast<const ConfigurationCollectionBase&>(consumer).GetVariant("a"))
          messages.push_back(item->SerializeAsString());
      return messages;
    };
    const std::vector<std::string> fromBytes = content(byBytes, {"a", bytes});
    EXPECT_EQ(fromBytes.size(), schema.isCollection ? 2u : 1u);
    EXPECT_EQ(content(byJson, {"a", json, kJson}), fromBytes);
  }
}

TEST(Configurations, SettingsOfASecondVariantGoOnTopOfTheFirst) {
  GameplaySettings settings;
  content::GameplaySettings message;
  message.set_errorsperlevel(3);
  message.set_hintsperreward(1);
  const std::string first = message.SerializeAsString();
  Load(settings, {{"a", first}});
  EXPECT_EQ(settings->ErrorsPerLevel(), 3);

  Load(settings, {{"a", "\x18\x09"}});  // a known variant is not read again
  EXPECT_EQ(settings->ErrorsPerLevel(), 3);
  settings.AddConfigurationData({{"b", "\x18\x09"}});
  EXPECT_EQ(settings->ErrorsPerLevel(), 3) << "readers see the new content before its time";
  settings.ConsumeConfigurationData({"b", ""});
  EXPECT_EQ(settings->ErrorsPerLevel(), 9);
  EXPECT_EQ(settings->HintsPerReward(), 1);

  EXPECT_THROW(settings.AddConfigurationData({{"c", "no message"}}), std::exception);
  EXPECT_EQ(settings->ErrorsPerLevel(), 9);
}

TEST(Configurations, JsonSettingsReplaceWhatTheyName) {
  AppsFlyerSettings settings;
  Load(settings, {{"a", R"({"appLaunches": [1, 5], "storyEvent": [2]})", kJson}});
  Load(settings, {{"a", R"({"appLaunches": [3]})", kJson}});
  EXPECT_THAT(settings->AppLaunches(), testing::ElementsAre(3));
  EXPECT_THAT(settings->StoryEvent(), testing::ElementsAre(2));
}

TEST(Configurations, AnItemThatComesAgainIsKeptOnce) {
  LevelLocalizationENCollection texts;
  EXPECT_FALSE(texts.IsFilled());
  const auto ids = [&] {
    std::string ids;
    for (const auto& text : texts) ids += text.Id();
    return ids;
  };
  Load(texts, {{"a", R"([{"id": "1"}, {"id": "2", "picture": {}}])", kJson}});
  EXPECT_EQ(ids(), "12");
  // A field at its default is as good as none; a missing picture differs from an empty one.
  Load(texts, {{"a", R"([{"id": "3"}, {"id": "1", "theme": "", "scratchesAmount": 0}, {"id": "2"}])", kJson}});
  EXPECT_EQ(ids(), "1232");
  // An unknown field makes a difference.
  Load(texts, {{"a",
                "\x0A\x06\x0A\x01"
                "3\xF8\x01\x05"}});
  EXPECT_EQ(ids(), "12323");

  engine::LogCapture log;
  Load(texts, {{"a", "[]", kJson}});
  Load(texts, {{"a", "{}", kJson}});
  EXPECT_EQ(ids(), "12323");
  EXPECT_TRUE(log.Has("[Configurations] No items found after parsing LevelLocalizationENCollection variant a"));
}

// A pack with levels of these numbers.
std::string Levels(const std::vector<int>& numbers) {
  content::GlobalJourneyLevelsContainer levels;
  for (const int number : numbers) levels.add_items()->set_levelnumber(number);
  return levels.SerializeAsString();
}

TEST(Configurations, LevelPacksJoinTheirRanges) {
  GlobalJourneyLevelsCollection levels;
  const std::string start = Levels({1, 2, 5, 0, -3});
  Load(levels, {{"a", start}});
  EXPECT_EQ(levels.size(), 5u);
  EXPECT_TRUE(levels.TryGetItemAtIndex(4));
  EXPECT_FALSE(levels.TryGetItemAtIndex(2));
  EXPECT_TRUE(levels.IsRangeLoaded(0, 5)) << "what a load leaves out is loaded, too";
  EXPECT_FALSE(levels.IsRangeLoaded(4, 2));

  struct {
    std::vector<int> numbers;
    MergeApplyResult result;
    std::vector<LoadedRange> ranges;
  } packs[] = {
      {{0, -1}, {}, {{0, 4}}},
      {{8, 10, 9, 12}, {true, 7, 3}, {{0, 4}, {7, 9}, {11, 11}}},
      {{7, 6}, {true, 5, 2}, {{0, 9}, {11, 11}}},
      {{21, 15}, {true, 14, 1}, {{0, 9}, {11, 11}, {14, 14}, {20, 20}}},
      {{2147483647}, {true, 2147483646, 1}, {{0, 9}, {11, 11}, {14, 14}, {20, 20}, {2147483646, 2147483646}}},
  };
  for (const auto& pack : packs) {
    const std::string bytes = Levels(pack.numbers);
    EXPECT_EQ(levels.TryMerge({"a", bytes}), pack.result);
    EXPECT_EQ(levels.LoadedRanges(), pack.ranges);
  }
  EXPECT_EQ(levels.size(), 12u);
  EXPECT_TRUE(std::ranges::is_sorted(levels, {}, [](const auto& level) { return level.LevelNumber(); }));

  Load(levels, {{"a", start}});
  EXPECT_EQ(levels.LoadedRanges(), std::vector<LoadedRange>({{0, 4}}));
}

}  // namespace
}  // namespace game
