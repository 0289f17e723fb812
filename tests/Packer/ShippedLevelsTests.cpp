/*
 * Plays the levels that the build has really packed, with the game's own services, and checks that
 * they can be won, show their mechanics and pass the game's validators. The fixture reads the
 * packed batches from the generated content folder, so the content must be built before these
 * tests run. It hands each batch to the consumer registered under its name, and the tests then
 * resolve the filled collections and providers from the same container.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "Folders.h"
#include "engine/data/Files.h"
#include "game/events/StoryEventModule/Feature/Services/EventContent.h"
#include "game/levels/LevelsModule/Infrastructure/IConfigValidator.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

using testing::IsEmpty;

// Gives the game what the build has packed.
void FillFromBuild(LevelsTestBed& bed) {
  // An ASSERT leaves only the function it stands in, and it needs one that returns void, so it
  // can't stand in the fixture's constructor itself. If parsing fails, the failure is recorded and
  // the constructor goes on without configurations.
  content::BatchFileEntityContainer batches;
  const std::string folder = kGeneratedContentFolder;
  ASSERT_TRUE(batches.ParseFromString(engine::Files::Read(folder + "/configs/batched/default.dat.gz").value()));
  for (const content::BatchFileEntity& batch : batches.items()) {
    // The name of the batch picks the consumer, so each packed configuration needs one registered
    // under exactly that name.
    auto& consumer = bed.container.Resolve<IConfigurationConsumer>(batch.config());
    const ConfigDataStructure data{batch.variantname(), batch.variantcontentbytes()};
    consumer.AddConfigurationData({data});
    consumer.ConsumeConfigurationData(data);
  }
}

// Collects which types occur at all, however often, as the test below only asks whether a mechanic
// has left its blocks.
std::set<PhraseBlockType> BlockTypes(const LevelModel& level) {
  std::set<PhraseBlockType> types;
  for (const PhraseLineModel& line : level.phrase.lines)
    for (const auto& block : line.blocks) types.insert(block->type);
  return types;
}

struct ShippedLevels : testing::Test, LevelsTestBed {
  ShippedLevels() {
    SaveNothing();
    FillFromBuild(*this);
  }

  void Win(const std::shared_ptr<LevelModel>& level) {
    // A level with a picture is played in two sessions, and the one for the picture goes first.
    if (level->HasPicture()) Solve(*Play(level, GameSessionType::Picture));
    const auto session = Play(level);
    Solve(*session);
    EXPECT_EQ(session->State(), GameSessionState::LevelCompleted);
  }

  // Wins the levels of a group that has no journey of its own here.
  template <class Item>
  void WinAll(LevelType type) {
    // The levels are built by hand from the item and its text, with MechanicType::None. A language
    // that has no levels of this group passes with nothing played.
    const auto& provider = container.Resolve<LevelLocalizationProvider>();
    for (const Item* item : provider.GetLevels<Item>(language)) {
      const std::string id = provider.GetLevelId(*item, language);
      SCOPED_TRACE(language + " " + id);
      Win(levels.CreateLevel(item->levelnumber(), id, language, false, provider.GetLevelLocalization(language, id),
                             ToCipherType(item->ciphertype()), type, MechanicType::None));
    }
  }

  // Members are initialised before the constructor's body, so this service is resolved before
  // FillFromBuild runs and has to take up the configurations afterwards.
  ILevelService& levels = container.Resolve<ILevelService>();
};

TEST_F(ShippedLevels, AreWonInEveryLanguageAndHaveTheirMechanics) {
  for (const char* code : {"en", "en-gb", "de", "es", "fr", "it", "pt", "tr", "uk"}) {
    language = code;
    // The numbers 1 to count are all played, so a gap in a language's journey would show as a
    // failure.
    const int count = levels.GetMaxGlobalJourneyLevelNumber(language);
    EXPECT_GE(count, 60);
    // With 60 levels, i from 0 to 59 plays levels 1 to 60 and i from 60 to 119 plays them again.
    for (int i = 0; i < 2 * count; ++i) {  // chance deals the blockers
      SCOPED_TRACE(fmt::format("{} {}", language, i % count + 1));
      const std::shared_ptr<LevelModel> level = levels.CreateJourneyLevel(i % count + 1, language, false, true);
      const std::set<PhraseBlockType> types = BlockTypes(*level);
      // Each pair is compared in both directions: a mechanic without its blocks fails, and so do
      // blocks that the level doesn't announce.
      for (const auto& [mechanic, type] : {std::pair(MechanicType::SingleLocker, PhraseBlockType::SingleLocker),
                                           {MechanicType::DoubleLocker, PhraseBlockType::DoubleLocker},
                                           {MechanicType::Countdown, PhraseBlockType::Countdown},
                                           {MechanicType::Scratch, PhraseBlockType::Scratch}})
        EXPECT_EQ(types.contains(type), Has(level->mechanics, mechanic));
      EXPECT_EQ(level->HasPicture(), Has(level->mechanics, MechanicType::Pictures));
      EXPECT_EQ(level->HasCornerPaper(), Has(level->mechanics, MechanicType::CornerPaper));
      Win(level);
    }
    WinAll<content::StarJourneyLevelsItem>(LevelType::Star);
    WinAll<content::DailyChallengeLevelsItem>(LevelType::DailyChallenge);
    WinAll<content::StoryEventLevelsItem>(LevelType::StoryEvent);
    WinAll<content::HolidayStoryEventLevelsItem>(LevelType::HolidayStoryEvent);
  }
  // The log is read once after all languages, so an error logged while any of these levels was
  // played fails the test.
  EXPECT_THAT(log.Errors(), IsEmpty());
}

// One ordinary level and one free gift a day are enough for the whole festival, without buying.
TEST_F(ShippedLevels, PayForAWholeFestivalInItsTime) {
  constexpr int kDay = 86400;
  const auto festival = ToModel(*container.Resolve<HolidayStoryEventCollection>().begin(),
                                container.Resolve<StoryEventChapterCollection>(), language);
  // What a player gets in one day from a single Basic level and a single gift.
  const int itemsPerDay = festival->GetItemsCountForLevelType(LevelType::Basic) + festival->giftWidgetItems;
  int price = 0;
  for (const std::vector<int>& chapter : festival->itemsNeededForLevels)
    for (const int level : chapter) price += level;
  // Without any prices the next check would hold whatever the festival gives.
  EXPECT_GT(price, 0);
  // The division comes first and drops a day that has only begun: 200000 seconds count as 2 days,
  // not 2.3. Items from a started day thus never help to reach the price.
  EXPECT_LE(price, festival->itemsAtStart + festival->timeToEventEnd / kDay * itemsPerDay);
}

// Resolves a validator for each collection type in the list and gathers the messages in the order
// of the list, so one failure shows them all together.
template <class... Collections>
std::vector<std::string> MistakesIn(LevelsTestBed& bed) {
  std::vector<std::string> all;
  const auto add = [&all](const std::vector<std::string>& messages) {
    all.insert(all.end(), messages.begin(), messages.end());
  };
  (add(bed.container.Resolve<IConfigValidator<Collections>>().Validate(bed.container.Resolve<Collections>())), ...);
  return all;
}

TEST_F(ShippedLevels, HaveNoMistakesThatTestersWouldBeTold) {
  // A collection is checked only if it is named here, so a new language has to be added to this
  // list as well as to the codes played above.
  const auto mistakes =
      MistakesIn<GlobalJourneyLevelsCollection, StarJourneyLevelsCollection, LevelLocalizationDECollection,
                 LevelLocalizationENCollection, LevelLocalizationESCollection, LevelLocalizationFRCollection,
                 LevelLocalizationGBCollection, LevelLocalizationITCollection, LevelLocalizationPTCollection,
                 LevelLocalizationTRCollection, LevelLocalizationUACollection>(*this);
  EXPECT_THAT(mistakes, IsEmpty());
}

}  // namespace
}  // namespace game
