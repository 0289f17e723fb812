/*
 * Checks the configuration of the duels and the services that read it. The shipped collections
 * have to pass their validators. DuelMistakes then builds a tournament row from four JSON texts,
 * at most one of them spoiled, and compares the text of the validator's exception with the
 * expected one. The tests on DuelRoom question running services about repeated phrases,
 * experience, availability and categories.
 */
#include <gmock/gmock.h>

#include "content/Messages.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerProgressModel.h"
#include "game/levels/LevelsModule/Infrastructure/IConfigValidator.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using testing::IsEmpty;

TEST_F(DuelRoom, ShipsWhatTestersFindNothingWrongWith) {
  EXPECT_NO_THROW(Service<ITournamentsCollectionValidator>().ValidateTournamentsCollection());
  const auto& levels = Service<MultiplayerGlobalLevelsCollection>();
  EXPECT_THAT(Service<IConfigValidator<MultiplayerGlobalLevelsCollection>>().Validate(levels), IsEmpty());
  const auto& texts = Service<MultiplayerLevelENCollection>();
  EXPECT_THAT(Service<IConfigValidator<MultiplayerLevelENCollection>>().Validate(texts), IsEmpty());
  EXPECT_EQ(levels.size(), 61u);
}

// What is wrong with a configuration of the duels; empty where nothing is.
class DuelConfigurations : public GameModules {
 protected:
  // The change goes in after the id, so it has to be a list of JSON members without braces around
  // it. The validator reports by throwing, and the text it throws is the result.
  std::string MistakeIn(const std::string& change) {
    Configure("TournamentsCollection", "[{\"id\": \"MultiplayerV1\", " + change + "}]");
    try {
      project.Resolve<ITournamentsCollectionValidator>().ValidateTournamentsCollection();
      return "";
    } catch (const std::exception& exception) {
      return exception.what();
    }
  }
};

struct Mistake {
  const char *settings, *odds, *opponents, *boosters, *message;
};
// The round time is read under this spelling. With the key "TimePerRound" the value 30 is not
// taken up, and the validator complains of a time of 0 or less.
constexpr char kSettings[] = R"({"timepperround": 30})";
constexpr char kOdds[] = R"([{"GameOdds": "UseHint"}])";
constexpr char kOpponents[] = R"([{"BotType": "EASY"}, {"BotType": "medium"}, {"BotType": "hard"}])";
constexpr char kBoosters[] =
    R"([{"BoosterID": "FirstTurn", "DropChance": 1}, {"BoosterID": "FirstTurn", "DropChance": 1},
        {"BoosterID": "FirstTurn", "DropChance": 1}, {"BoosterID": "FirstTurn", "DropChance": 1},
        {"BoosterID": "FirstTurn", "DropChance": 1}, {"BoosterID": "FirstTurn", "DropChance": 1}])";

class DuelMistakes : public DuelConfigurations, public testing::WithParamInterface<Mistake> {};

TEST_P(DuelMistakes, AreTold) {
  const Mistake& mistake = GetParam();
  // The tournament row keeps its parts as strings that hold JSON themselves, so Json::Write has to
  // quote and escape them. Pasted in as they are, they would become nested objects and lists.
  const auto text = [](const std::string& name, const std::string& json) {
    return "\"" + name + "\": " + engine::Json::Write(json);
  };
  EXPECT_EQ(MistakeIn(text("duelConfig", mistake.settings) + ", " + text("bots", mistake.odds) + ", " +
                      text("roomBotConfig", mistake.opponents) + ", " + text("boostersStart", mistake.boosters)),
            mistake.message);
}

// Only one part differs from the valid ones in a failing row, so the message must come from that
// part. MultiplyLetterRare gives a list that has an entry but no usable booster, which is told
// differently from "[]".
INSTANTIATE_TEST_SUITE_P(
    All, DuelMistakes,
    testing::Values(
        Mistake{kSettings, kOdds, kOpponents, kBoosters, ""},
        Mistake{"", kOdds, kOpponents, kBoosters, "Failed to load data for tournament MultiplayerV1"},
        Mistake{"null", kOdds, kOpponents, kBoosters, "Gameplay settings is null"},
        Mistake{R"({"TimePerRound": 30})", kOdds, kOpponents, kBoosters, "Time per round is less than or equal to 0"},
        Mistake{kSettings, R"([{"GameOdds": "useHint"}])", kOpponents, kBoosters, "Invalid odds: useHint"},
        Mistake{kSettings, kOdds, R"([{"BotType": "easy"}, {"BotType": "hard"}])", kBoosters, "Medium bot not found"},
        Mistake{kSettings, kOdds, "null", kBoosters, "Opponent configs is null or empty"},
        Mistake{kSettings, kOdds, kOpponents, "[]", "Passive boosters is null or empty"},
        Mistake{kSettings, kOdds, kOpponents, R"([{"BoosterID": "MultiplyLetterRare", "DropChance": 1}])",
                "Passive boosters not found"},
        Mistake{kSettings, kOdds, kOpponents, R"([{"BoosterID": "FirstTurn", "DropChance": 1}])",
                "Not enough boosters! Needed: at least 6 unique types, Available: 1 "}));

TEST_F(DuelRoom, NoPhraseComesAgainBeforeFortyOthers) {
  auto& progress = Service<IMultiplayerLevelProgressManager>();
  const std::string lesson = progress.CreateLevel(true)->levelId;
  EXPECT_EQ(lesson, "duel-lesson");
  std::deque<std::string> latest;
  for (int i = 0; i < 100; ++i) {
    const std::string id = progress.CreateLevel(false)->levelId;
    EXPECT_EQ(std::ranges::count(latest, id), 0) << id;
    EXPECT_NE(id, lesson);
    latest.push_back(id);
    // Trimming after the push leaves the 40 phrases before the next draw. A phrase drawn at i = 0
    // is thus allowed again from i = 41 on.
    if (latest.size() > 40) latest.pop_front();
  }
  // The lesson counts as a started duel too, hence 1 + 100, while the model's list of phrases
  // stops at 40.
  EXPECT_EQ(progress.AmountOfStartingDuels(), 101);
  EXPECT_EQ(Service<IMultiplayerProgressModel>().StartedLevelIds().size(), 40u);
}

TEST_F(DuelRoom, ExperienceWaitsAndNobodyLosesMoreThanThereIs) {
  auto& progress = Service<IMultiplayerLevelProgressManager>();
  auto& currencies = Service<ICurrencyManager>();
  // The rows build on one another: a balance is what the row before left behind. CompleteLevel
  // changes nothing until the pending transaction is applied, and the last row, 15 - 30 = -15, is
  // held at 0.
  const struct { int balance, change, after; } cases[] = {{0, -30, 0}, {0, 15, 15}, {15, 0, 15}, {15, -30, 0}};
  for (const auto& [balance, change, after] : cases) {
    EXPECT_EQ(currencies.GetAmountById(CurrencyIds::Xp), balance);
    progress.CompleteLevel("any", change);
    EXPECT_EQ(currencies.GetAmountById(CurrencyIds::Xp), balance);
    currencies.ApplyPendingTransactionById(CurrencyIds::Xp);
    EXPECT_EQ(currencies.GetAmountById(CurrencyIds::Xp), after);
  }
  EXPECT_EQ(progress.AmountOfCompletedDuels(), 4);
}

TEST_F(DuelRoom, DuelsAreThereInTheirLanguagesOnly) {
  const auto& status = Service<IMultiplayerFeatureStatus>();
  EXPECT_EQ(status.FeatureLevel(), 8);
  Configure("TournamentsCollection", R"([{"id": "MultiplayerV1", "availableLevel": 5, "languagesAvailable": ["en"]}])");
  EXPECT_EQ(status.FeatureLevel(), 5);
  EXPECT_TRUE(status.IsFeatureEnabled());
  Service<IUserProfileSettings>().SetLanguageCode("de");
  EXPECT_FALSE(status.IsFeatureEnabled());
  EXPECT_TRUE(status.IsFeatureActiveForLevel());
  // German is allowed now, so the language is no obstacle any more. What is missing is
  // availableLevel, and without it the feature is not active for the level either.
  Configure("TournamentsCollection", R"([{"id": "MultiplayerV1", "languagesAvailable": ["de"]}])");
  EXPECT_FALSE(status.IsFeatureActiveForLevel() || status.IsFeatureEnabled());
}

TEST_F(DuelRoom, TheSearchEndsWithTheCategoryOfThePhrase) {
  auto& categories = Service<IMultiplayerLevelCategoryService>();
  for (const char* const own : {"Music", "Sports", "Weather"}) {
    const std::vector<std::string> shuffled = categories.GetShuffledCategories(own);
    EXPECT_EQ(shuffled.back(), own);
    EXPECT_EQ(std::set(shuffled.begin(), shuffled.end()).size(), 10u);
  }
}

}  // namespace
}  // namespace game
