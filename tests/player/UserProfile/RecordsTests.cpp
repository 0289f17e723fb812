#include <gtest/gtest.h>

#include "engine/data/Json.h"
#include "game/player/UserProfile/Infrastructure/CharacterInfo.h"
#include "game/player/UserProfile/Infrastructure/GenericData.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserProfile/Infrastructure/TournamentData.h"

namespace game {
namespace {

using engine::Json;

TEST(JourneyProgressOfALanguage, CountsEveryKindOfLevel) {
  JourneyProgress progress;
  progress.AddOrReplaceStarLevelProgress({5, "five", "Active"});
  progress.AddOrReplaceStarLevelProgress({9, "nine", "Rejected"});
  progress.CompleteBasicLevel();
  progress.CompleteHardLevel();
  progress.CompleteRandomLevel();
  progress.ResetRandomCompletedLevels();
  progress.IncreaseActiveLevelAttempts();
  progress.CompleteStarLevel(5);
  EXPECT_EQ(progress.NumberOfCompletedMainLevels(), 2);
  EXPECT_EQ(progress.NumberOfCompletedStarLevels(), 1);
  EXPECT_EQ(progress.NumberOfCompletedLevels(), 4);
  EXPECT_EQ(progress.numberOfCompletedRandomLevels, 0);
  EXPECT_EQ(progress.numberOfActiveLevelAttempts, 0);
  EXPECT_EQ(progress.numberOfLevelAttempts, 1);
}

TEST(JourneyProgressOfALanguage, KeepsOneEntryOfAStarLevel) {
  JourneyProgress progress;
  progress.AddOrReplaceStarLevelProgress({5, "id", "Active"});
  progress.AddOrReplaceStarLevelProgress({7, "id", "Skipped"});
  ASSERT_EQ(progress.starLevelJourneyProgress.levels.size(), 1u);
  EXPECT_EQ(progress.starLevelJourneyProgress.levels[0].levelNumber, 7);

  progress.IncreaseActiveLevelAttempts();
  progress.CompleteStarLevel(7);  // it isn't active, and the attempts end all the same
  EXPECT_EQ(progress.starLevelJourneyProgress.levels[0].state, "Skipped");
  EXPECT_EQ(progress.numberOfActiveLevelAttempts, 0);

  EXPECT_FALSE(progress.RejectExistingStarLevel("other"));
  EXPECT_TRUE(progress.RejectExistingStarLevel("id"));
  EXPECT_EQ(progress.starLevelJourneyProgress.levels[0].state, "Rejected");
}

TEST(StoredRecords, ComputedValuesAreWrittenAndNotRead) {
  JourneyProgress progress;
  progress.CompleteBasicLevel();
  const std::string text = Json::Write(JourneyData{false, {{"fr", progress}}});
  EXPECT_NE(text.find(R"("NumberOfCompletedLevels":1)"), std::string::npos) << text;
  const auto read = Json::Read<JourneyData>(R"({"journeyProgressByLanguages":[{"languageCode":"fr","progress":)"
                                            R"({"numberOfCompletedHardLevels":2,"NumberOfCompletedLevels":99}}]})");
  EXPECT_EQ(read.GetProgressByLanguage("fr").NumberOfCompletedLevels(), 2);
  EXPECT_EQ(read.GetProgressByLanguage("FR").NumberOfCompletedLevels(), 0);
}

TEST(StoredRecords, TimesAreFileTimes) {
  const DateTime time = std::chrono::sys_days(std::chrono::year(2024) / 5 / 31) + std::chrono::hours(17);
  EXPECT_EQ(JsonDateTime(time).value, 133616484000000000);
  EXPECT_EQ(JsonDateTime(time).ToUtc(), time);
  EXPECT_LT(JsonDateTime().ToUtc(), std::chrono::sys_days(std::chrono::year(1602) / 1 / 1));
}

// What has no value yet must come back without one, and what others hold must stay theirs.
TEST(StoredRecords, ComeBackWhole) {
  CharacterInfo character;
  character.itemsData = {std::make_shared<ProfileItemData>("avatar/owl")};
  const CharacterInfo copy = character;
  character.itemsData[0]->isNew = true;
  EXPECT_TRUE(copy.itemsData[0]->isNew);
  const auto read = Json::Read<CharacterInfo>(Json::Write(copy));
  EXPECT_EQ(read.nickname, std::nullopt);
  EXPECT_EQ(read.itemsData.at(0)->receiptTimestamp, ProfileItemData::kNotReceived);

  TournamentData tournament;
  tournament.tournamentSessionData.streakConfigurations = {{{1, 3}, 20}};
  const auto streaks = Json::Read<TournamentData>(Json::Write(tournament)).tournamentSessionData.streakConfigurations;
  EXPECT_EQ(streaks.at(0).streakRange, std::vector({1, 3}));
  EXPECT_EQ(streaks.at(0).trophies, 20);
}

}  // namespace
}  // namespace game
