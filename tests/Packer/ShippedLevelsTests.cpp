#include <fmt/format.h>
#include <gmock/gmock.h>

#include "Folders.h"
#include "engine/data/Files.h"
#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

using testing::IsEmpty;

// Gives the game what the build has packed.
void FillFromBuild(LevelsTestBed& bed) {
  content::BatchFileEntityContainer batches;
  const std::string folder = kGeneratedContentFolder;
  ASSERT_TRUE(batches.ParseFromString(engine::Files::Read(folder + "/configs/batched/default.dat.gz").value()));
  for (const content::BatchFileEntity& batch : batches.items()) {
    auto& consumer = bed.container.Resolve<IConfigurationConsumer>(batch.config());
    const ConfigDataStructure data{batch.variantname(), batch.variantcontentbytes()};
    consumer.AddConfigurationData({data});
    consumer.ConsumeConfigurationData(data);
  }
}

std::set<PhraseBlockType> BlockTypes(const LevelModel& level) {
  std::set<PhraseBlockType> types;
  for (const PhraseLineModel& line : level.phrase.lines)
    for (const auto& block : line.blocks) types.insert(block->type);
  return types;
}

// Chance deals the blockers, so each level is built anew a few times.
TEST(ShippedLevels, AreWonInEveryLanguageAndHaveTheirMechanics) {
  LevelsTestBed bed;
  bed.SaveNothing();
  FillFromBuild(bed);
  auto& levels = bed.container.Resolve<ILevelService>();
  for (const char* language : {"en", "en-gb", "de", "es", "fr", "it", "pt", "tr", "uk"}) {
    bed.language = language;
    const int count = levels.GetMaxGlobalJourneyLevelNumber(language);
    EXPECT_GE(count, 10);
    for (int i = 0; i < 5 * count; ++i) {
      SCOPED_TRACE(fmt::format("{} {}", language, i % count + 1));
      const std::shared_ptr<LevelModel> level = levels.CreateJourneyLevel(i % count + 1, language, false, true);
      const std::set<PhraseBlockType> types = BlockTypes(*level);
      for (const auto& [mechanic, type] : {std::pair(MechanicType::SingleLocker, PhraseBlockType::SingleLocker),
                                           {MechanicType::DoubleLocker, PhraseBlockType::DoubleLocker},
                                           {MechanicType::Countdown, PhraseBlockType::Countdown},
                                           {MechanicType::Scratch, PhraseBlockType::Scratch}})
        EXPECT_EQ(types.contains(type), Has(level->mechanics, mechanic));
      EXPECT_EQ(level->HasPicture(), Has(level->mechanics, MechanicType::Pictures));
      EXPECT_EQ(level->HasCornerPaper(), Has(level->mechanics, MechanicType::CornerPaper));

      if (level->HasPicture()) Solve(*bed.Play(level, GameSessionType::Picture));
      const auto session = bed.Play(level);
      Solve(*session);
      EXPECT_EQ(session->State(), GameSessionState::LevelCompleted);
    }
  }
  EXPECT_THAT(bed.errors, IsEmpty());
}

}  // namespace
}  // namespace game
