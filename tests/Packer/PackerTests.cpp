/*
 * Runs the packer on small games held as JSON and checks both of its results: the files it returns
 * and the notes it leaves in content.mistakes. MakeContent builds a game that packs without
 * mistakes, MakeHoliday adds an event to it, and both can change one value through a JSON pointer.
 * Pack also writes into the Content that it gets, so several tests call it first and then read the
 * filled-in entries back from there. The two tables of mistakes compare whole messages, so a
 * change of wording shows up here.
 */
#include <gmock/gmock.h>

#include "content/BatchFileEntityContainer.pb.h"
#include "content/GlobalJourneyLevelsCollection.pb.h"
#include "content/LevelLocalizationGBCollection.pb.h"
#include "content/OffersCollection.pb.h"
#include "content/SegmentFileEntityContainer.pb.h"
#include "engine/data/Files.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetStorage.h"
#include "tests/TestFolder.h"
#include "tools/packer/Downloads.h"
#include "tools/packer/Languages.h"
#include "tools/packer/LevelTable.h"
#include "tools/packer/Pack.h"

namespace packer {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// Each call gets its own AlphabetStorage, so nothing in it passes from one case to the next. It is
// gone when the call returns, which is why the test of LevelTable makes another one.
std::map<std::string, std::string> Pack(Content& content) {
  game::AlphabetStorage alphabets;
  return Pack(content, alphabets);
}

// A game of two levels, with one value changed.
Content MakeContent(const std::string& place = "", const std::string& value = "") {
  // This base has to pack without mistakes, as FillsInWhatWritersNeedNotWrite expects none. It has
  // no text collection for "en-gb", no levelIdGB and no quoteFull, and that test checks that they
  // get filled in. Other cases count on its numbers, such as the last level being 2.
  Json configs = Json::parse(R"({
    "LanguageSettings": {"languages": ["en", "en-gb"]},
    "LocalizationCollection": [{"id": "hello", "en": "Hello, {0}"}],
    "OffersCollection": [{"id": "gift", "level": 2, "metadata": {"duration": 5}}],
    "GlobalJourneyLevelsCollection": [
      {"id": "one", "levelNumber": 1, "levelType": "Basic", "cipherType": "Numbers"},
      {"id": "two", "levelNumber": 2, "levelType": "Hard", "cipherType": "Numbers", "mechanics": ["Pictures"]}],
    "LevelLocalizationENCollection": [
      {"id": "one", "quoteShort": "An odd dad", "shown": "An o_d _ad", "copyright": "Her"},
      {"id": "two", "quoteShort": "Café, my boat", "shown": "_af_, my ____", "copyright": "Him",
       "picture": {"word": "boat", "pictureId": "boat"}}]
  })");
  // A pointer to something absent creates it: "/Offers" adds a configuration, and
  // "/LanguageSettings/languages/2" makes the list of two one longer. An existing value is
  // replaced as a whole. An empty place leaves the base as it is, and then value isn't parsed.
  if (!place.empty()) configs[Json::json_pointer(place)] = Json::parse(value);
  Content content;
  for (const auto& [name, config] : configs.items()) content.configs[name] = config;
  return content;
}

TEST(Packer, MistakesAreToldWithFileEntryAndReason) {
  // The number after a collection's name counts from 0, so levels + "/1" is the level "two".
  const std::string levels = "/GlobalJourneyLevelsCollection", texts = "/LevelLocalizationENCollection";
  // Positions count from 0 and include spaces: in "A dad" position 1 is the space, so
  // cipherIndices [1, 2] are refused. In "An odd dad" the mask "An o_d _at" agrees up to position
  // 8 and has "t" instead of "d" at 9, hence the message about "t". Two rows may make the same
  // change and expect different mistakes, as adding "de" does: it lacks a translation as well as
  // its levels.
  const struct {
    std::string place, value, mistake;
  } cases[] = {
      {"/Offers", "[]", "Offers.json: there is no configuration of this name"},
      {"/OffersCollection/0/levle", "3", "OffersCollection.json, gift: levle: Cannot find field."},
      {levels + "/1/levelIdEn", R"("three")",
       "GlobalJourneyLevelsCollection.json, two: levelIdEn names \"three\", which is no text of "
       "LevelLocalizationENCollection"},
      {levels + "/1/levelNumber", "1", "GlobalJourneyLevelsCollection.json, two: levelNumber 1 is there twice"},
      {levels + "/1/levelNumber", "3", "GlobalJourneyLevelsCollection.json: \"en\" has no level 2"},
      {levels + "/0/levelType", R"("basic")",
       "GlobalJourneyLevelsCollection.json, one: there is no levelType \"basic\""},
      {levels + "/1/mechanics/0", R"("Picture")",
       "GlobalJourneyLevelsCollection.json, two: there is no mechanic \"Picture\""},
      {levels + "/1/mechanics/1", R"("Countdown")",
       "LevelLocalizationENCollection.json, two: has no countdowns, but its level has Countdown"},
      {texts + "/0/shown", R"("An o_d _at")",
       "LevelLocalizationENCollection.json, one: \"shown\" differs from the phrase from \"t\" on"},
      {texts + "/0/shown", R"("An _dd dad")",
       "LevelLocalizationENCollection.json, one: the first hidden letter must stand open somewhere else"},
      {texts + "/0", R"({"id": "one", "quoteShort": "A dad", "cipherIndices": [1, 2], "copyright": "Her"})",
       "LevelLocalizationENCollection.json, one: hides position 1, where no letter is"},
      {texts + "/0", R"({"id": "one", "quoteShort": "Add щ", "shown": "A_d щ", "copyright": "Her"})",
       "LevelLocalizationENCollection.json, one: \"щ\" is no letter of this language"},
      {texts + "/0/shown", R"("__ ___ ___")",
       "LevelLocalizationENCollection.json, one: too little stands open to begin with, or to get on"},
      {texts + "/0", R"({"id": "one", "quoteShort": "An unbelievable dad", "copyright": "Her"})",
       "LevelLocalizationENCollection.json, one: \"unbelievable\" is too long for a line"},
      {texts + "/0",
       R"({"id": "one", "quoteShort": "Dads odd, even odder, are daddies, or had added a dead daddy, indeed, adding to the odds.",
                         "copyright": "Her"})",
       "LevelLocalizationENCollection.json, one: has 9 lines, at most 7 can be read at a glance"},
      {texts + "/0/quoteFull", R"("An odd aunt")",
       "LevelLocalizationENCollection.json, one: quoteFull doesn't begin with the phrase"},
      {texts + "/0", R"({"id": "one", "quoteShort": "Our café, my boat", "copyright": "Her"})",
       "LevelLocalizationENCollection.json, two: is nearly the same as one"},
      {"/OffersCollection/0/level", "3", "OffersCollection.json, gift: opens at level 3, but \"en\" ends with level 2"},
      {"/OffersCollection/0/metadata/supportedLanguages", R"(["en"])",
       "OffersCollection.json, gift: \"en\" has no daily levels"},
      {texts + "/1/picture/word", R"("ship")", "LevelLocalizationENCollection.json, two: the phrase has no \"ship\""},
      {texts + "/1/picture/pictureId", R"("ship")",
       "LevelLocalizationENCollection.json, two: there is no picture \"PictureOnLevel/ship/ship\""},
      {texts + "/1/countdowns", "[1, 5]",
       "LevelLocalizationENCollection.json, two: a countdown from 5 must be from 1 to 4"},
      {texts + "/1/doubleLocksAmount", "1",
       "LevelLocalizationENCollection.json, two: has 1 lockers, but room for 0: each needs three hidden letters in a "
       "row"},
      {"/RewardSourceCollection", R"([{"id": "nobody", "nameId": "hello", "metadata": {"type": "Avatar"}}])",
       "RewardSourceCollection.json, nobody: there is no picture \"characters/nobody-head\""},
      {"/RewardSourceCollection", R"([{"id": "leaf", "nameId": "hello", "metadata": {"type": "Frame"}}])",
       "RewardSourceCollection.json, leaf: the backend has no item of this name"},
      {"/LanguageSettings/languages/2", R"("de")", "LocalizationCollection.json, hello: is missing in \"de\""},
      {"/LanguageSettings/languages/2", R"("de")", "GlobalJourneyLevelsCollection.json: \"de\" has no level 1"},
      {"/LocalizationCollection/0/engb", R"("Hello")",
       "LocalizationCollection.json, hello: \"engb\" and \"en\" have different places like {0}"},
  };
  for (const auto& [place, value, mistake] : cases) {
    Content content = MakeContent(place, value);
    // One mistake is enough to hold back all files, so a faulty game can't be packed in part.
    EXPECT_TRUE(Pack(content).empty());
    // Contains and not ElementsAre, because one change can bring several mistakes, and each row
    // names just one of them.
    EXPECT_THAT(content.mistakes, Contains(mistake));
  }
}

// What players see of the phrase, if its writer left the mask to the packer.
std::string Masked(std::string phrase, const std::string& level) {
  // The content has just one level and one text, tied together by the id "one", so the level
  // passed in must have that id too.
  Content content;
  content.configs[kJourney] = Json::array({Json::parse(level)});
  content.configs["LevelLocalizationENCollection"] = Json::array({Json{{"id", "one"}, {"quoteShort", phrase}}});
  // The returned files don't matter here: Pack writes the mask that it has chosen into the entry
  // of the text, as cipherIndices.
  Pack(content);
  // The indices count characters while phrase is indexed by bytes, so this works for plain ASCII
  // phrases. After an "é", which takes two bytes in UTF-8, the underscores would land one byte too
  // early.
  for (const int position : content.Entries("LevelLocalizationENCollection")[0]["cipherIndices"])
    phrase[position] = '_';
  return phrase;
}

TEST(Packer, HidesMoreLettersAtLaterAndHarderLevels) {
  const auto hidden = [](const std::string& level) {
    return std::ranges::count(Masked("Popcorn is corn that heard good news.", level), '_');
  };
  // Neither this level nor the fortieth names a levelType, so the two differ in their number
  // alone. The last check keeps the number 40 and adds "Hard", so it shows the effect of the type
  // alone.
  const auto second = hidden(R"({"id": "one", "levelNumber": 2})");
  const auto fortieth = hidden(R"({"id": "one", "levelNumber": 40})");
  // At level 2 the mask hides 8 letters, as the next test spells out, so the bound of 4 leaves
  // room for tuning.
  EXPECT_GT(second, 4);
  EXPECT_GT(fortieth, second);
  EXPECT_GT(hidden(R"({"id": "one", "levelNumber": 40, "levelType": "Hard"})"), fortieth);
}

TEST(Packer, HidesTheSameLettersOnEveryMachine) {
  // The whole mask is compared, so any change in how letters are picked fails here, and so would a
  // pick that depends on the platform. Eight letters are hidden. Of these n, h and d still stand
  // open in other words, while p and s don't stand open anywhere.
  EXPECT_EQ(Masked("Popcorn is corn that heard good news.", R"({"id": "one", "levelNumber": 2})"),
            "_o_corn i_ cor_ that _ear_ good _ew_.");
}

TEST(Packer, TellsHowManyLettersAreHiddenAndHowManyMustBeGuessed) {
  Content content = MakeContent();
  // Pack comes before LevelTable, so the table is made from entries that already have their
  // cipherIndices.
  Pack(content);
  game::AlphabetStorage alphabets;
  const std::string table = LevelTable(content, alphabets);
  // The first number counts hidden letters, the second those that must be guessed. "An o_d _ad"
  // hides two letters, both "d", and "d" stands open twice, so nothing is left to guess: 2/0.
  EXPECT_THAT(table, testing::HasSubstr("\n    1    2/0    2/0 "));
  // "_af_, my ____" hides six letters. The four of "boat" are known from the picture, which leaves
  // "C" and "é": 6/2.
  EXPECT_THAT(table, testing::HasSubstr("\n    2    6/2    6/2 ")) << "the word of the picture is known";
}

TEST(Packer, DealsTheCalendarsTextsOverTheYear) {
  // This replaces the whole collection, "hello" included, so that the calendar's texts are all
  // that the test has to count.
  Content content = MakeContent("/LocalizationCollection",
                                R"([{"id": "daily_challenge/calendar/day_info/1", "en": "Odd"},
                                    {"id": "daily_challenge/calendar/day_info/2", "en": "Even"},
                                    {"id": "daily_challenge/calendar/day_info_12-31", "en": "Last"}])");
  Pack(content);
  EXPECT_THAT(content.mistakes, IsEmpty());
  std::map<std::string, std::string> texts;
  // The map merges entries with the same id, so its size counts different days and not just
  // entries.
  for (const Json& text : content.Entries("LocalizationCollection")) texts[Text(text, "id")] = Text(text, "en");
  // A leap year has 366 days. The numbered texts "day_info/1" and "day_info/2" must be gone after
  // packing, or there would be more.
  EXPECT_EQ(texts.size(), 366);
  // The numbered texts take turns by the day of the year: 29 February is day 31 + 29 = 60, which
  // is even and gets text 2. 30 December is day 365 and gets text 1.
  EXPECT_EQ(texts["daily_challenge/calendar/day_info_02-29"], "Even");
  EXPECT_EQ(texts["daily_challenge/calendar/day_info_12-30"], "Odd");
  // Day 366 would get "Even" in its turn, but a text written for a date stays.
  EXPECT_EQ(texts["daily_challenge/calendar/day_info_12-31"], "Last");
}

TEST(Packer, FillsInWhatWritersNeedNotWrite) {
  Content content = MakeContent();
  std::map<std::string, std::string> files = Pack(content);
  EXPECT_THAT(content.mistakes, IsEmpty());

  ::content::SegmentFileEntityContainer segments;
  ::content::BatchFileEntityContainer batches;
  // Despite the names ending with .gz, the returned bytes are parsed as they are, without
  // unpacking them first.
  ASSERT_TRUE(segments.ParseFromString(files["segments.dat.gz"]));
  ASSERT_TRUE(batches.ParseFromString(files["batched/default.dat.gz"]));
  std::map<std::string, std::string> configs;
  // The loop below uses one index for both lists, so it must not start unless they are equally
  // long.
  ASSERT_EQ(batches.items_size(), segments.items(0).linkedconfigs_size());
  for (int i = 0; i < batches.items_size(); ++i) {
    // A batch and the config linked to it in the segment stand at the same index and carry the
    // same v.
    EXPECT_EQ(batches.items(i).v(), segments.items(0).linkedconfigs(i).v());
    configs[batches.items(i).config()] = batches.items(i).variantcontentbytes();
  }

  ::content::LevelLocalizationGBContainer british;
  // The base has no British texts, so these are made from the English ones.
  ASSERT_TRUE(british.ParseFromString(configs["LevelLocalizationGBCollection"]));
  const auto& text = british.items(1);
  EXPECT_EQ(text.quotefull(), "Café, my boat");
  // "Café, my boat" has its "C" at 0, "é" at 3 and "boat" from 9 to 12. The "é" counts as one
  // position although it takes two bytes in UTF-8; counted in bytes, "boat" would begin at 10.
  EXPECT_THAT(text.cipherindices(), ElementsAre(0, 3, 9, 10, 11, 12));
  EXPECT_EQ(text.picture().startindex(), 9);
  // The end is the position of the last letter, not the one after it.
  EXPECT_EQ(text.picture().endindex(), 12);
  ::content::GlobalJourneyLevelsContainer levels;
  ASSERT_TRUE(levels.ParseFromString(configs["GlobalJourneyLevelsCollection"]));
  EXPECT_EQ(levels.items(1).levelidgb(), "two");
  ::content::OffersContainer offers;
  ASSERT_TRUE(offers.ParseFromString(configs["OffersCollection"]));
  // Metadata is written as an object but packed as a string of compact JSON.
  EXPECT_EQ(offers.items(0).metadata(), R"({"duration":5})");

  // The same batches also come as JSON. There variantContent is a string that holds JSON itself,
  // so it has to be parsed a second time. The journey levels are the first batch.
  const Json batch = Json::parse(files["batched/default.gz"]);
  EXPECT_EQ(batch[0]["v"], batches.items(0).v());
  EXPECT_EQ(Json::parse(batch[0]["variantContent"].get<std::string>())[1]["levelIdGB"], "two");
}

// A holiday of one level.
Content MakeHoliday(const std::string& place = "", const std::string& value = "") {
  // The event comes without its asset and without some of its texts, so packing this holiday
  // always leaves mistakes; tests that use it can't expect an empty list.
  Json configs = Json::parse(R"({
    "HolidayStoryEventCollection": [{"id": "fair", "name": "Fair", "remoteResourcesGroup": "Fair",
      "dateStart": "20-12-26 00:00:00", "dateEnd": "24-01-27 00:00:00", "firstLevelId": "1se",
      "languagesAvailable": ["en", "en-gb"], "startConditions": {"LevelCompleted": 1, "TimeToEventEnd": 1},
      "itemsToStartLevel": [[5]], "itemsPerLevel": [], "rewards": []}],
    "StoryEventChapterCollection": [{"id": "fair-1", "storyEventName": "Fair", "chapterNumber": 1, "imagePieces": [1],
      "chapterTextEn": "It began."}],
    "HolidayStoryEventLevelsCollection": [{"id": "fair-1", "levelNumber": 1, "cipherType": "Numbers"}],
    "LevelLocalizationENCollection": [{"id": "fair-1", "quoteShort": "Odd pears and plums", "copyright": "Her"}]
  })");
  // The place is looked up before the holiday joins the base, so index 0 is the holiday's own
  // entry, even in a collection that the base has too.
  if (!place.empty()) configs[Json::json_pointer(place)] = Json::parse(value);
  Content content = MakeContent();
  // Entries are appended one by one, because assigning whole collections would drop the base's
  // own. try_emplace starts an empty array only where the name is new, so the English texts end up
  // as "one", "two" and "fair-1".
  for (const auto& [name, config] : configs.items())
    for (const Json& entry : config) content.configs.try_emplace(name, Json::array()).first->second.push_back(entry);
  return content;
}

TEST(Packer, AnEventHasAllThatItsPlayersNeed) {
  const std::string event = "/HolidayStoryEventCollection/0", chapter = "/StoryEventChapterCollection/0";
  // The two rows with an empty place change nothing: the unchanged holiday already lacks that
  // asset and that text. The 31st of February has the right form but is no date, and "2se" asks
  // for level 2 where the event has only level 1.
  const struct {
    std::string place, value, mistake;
  } cases[] = {
      {"", "", "there is no asset \"Fair/WelcomePopup\" in content/downloads"},
      {"", "", "there is no text \"holiday_story_event/Fair/tab_chapter_text\""},
      {event + "/dateEnd", R"("31-02-27 00:00:00")", "\"31-02-27 00:00:00\" is no date like \"24-12-26 08:00:00\""},
      {event + "/itemsToStartLevel", "[[]]", "chapter 1 lacks prices of its levels"},
      {event + "/languagesAvailable/1", R"("de")", "chapter 1 has no text in \"de\""},
      {event + "/languagesAvailable/1", R"("de")", "has no level 1 in \"de\""},
      {event + "/firstLevelId", R"("2se")", "has no level 2 in \"en\""},
      {chapter + "/storyEventName", R"("Market")", "it has no chapters"},
  };
  for (const auto& [place, value, mistake] : cases) {
    Content content = MakeHoliday(place, value);
    Pack(content);
    EXPECT_THAT(content.mistakes, Contains("HolidayStoryEventCollection.json, fair: " + mistake));
  }
}

TEST(Packer, AHolidayComesAgainForFiveYears) {
  Content content = MakeHoliday();
  Pack(content);
  // The entries are filled in although this holiday has mistakes, so the repeats can be read from
  // content even when no files come out.
  const Json& fairs = content.Entries("HolidayStoryEventCollection");
  // The event starts again every 14 days, which makes 26 times a year and 130 in five years.
  EXPECT_EQ(fairs.size(), 130u);
  EXPECT_EQ(Text(fairs[1], "dateStart"), "03-01-27 00:00:00");
  // Entry 129 starts 129 * 14 = 1806 days after 20-12-26, on 30-11-31. It keeps the length of 35
  // days and so ends on 04-01-32.
  EXPECT_EQ(Text(fairs[129], "dateEnd"), "04-01-32 00:00:00");
  EXPECT_EQ(Text(content.Entries("StoryEventChapterCollection")[0], "chapterTextENGB"), "It began.");
}

TEST(Packer, DownloadsAreListedByTheFolderOfTheirGroup) {
  const engine::TestFolder folder;
  // The folders below "pictures" make up the group, here "Spring/May", and the address adds the
  // file's name without its ending.
  engine::Files::Write(folder + "/pictures/Spring/May/boat.svg", "<svg/>");
  engine::Files::Write(folder + "/pictures/lost.svg", "<svg/>");
  Content content = MakeContent();
  const auto files = PackDownloads(content, folder);
  // Both sides are parsed, so spaces and the order of keys don't matter. The single entry also
  // shows that the picture without a group stays out of the manifest. The size is the 6 bytes of
  // "<svg/>".
  EXPECT_EQ(Json::parse(files.at("manifest.json")), Json::parse(R"({"files": [{"address": "Spring/May/boat",
      "label": "Spring/May", "file": "pictures/Spring/May/boat.svg", "size": 6,
      "hash": "d4dc56669143034f31aa309635d4113d9ad76a02b1739da22c965ed2049be9e6"}]})"));
  EXPECT_EQ(files.at("pictures/Spring/May/boat.svg"), "<svg/>");
  EXPECT_EQ(content.Entries("RemoteResourceCollection")[0]["name"], "boat");
  EXPECT_EQ(content.Entries("RemoteResourceCollection")[0]["group"], "Spring/May");
  // ElementsAre with one matcher demands exactly one mistake, so the picture in a proper group
  // must not cause any.
  EXPECT_THAT(content.mistakes, ElementsAre(testing::HasSubstr("pictures/lost.svg is in no group")));
}

}  // namespace
}  // namespace packer
