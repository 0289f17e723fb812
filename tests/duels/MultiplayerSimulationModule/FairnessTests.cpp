/*
 * Watches how the computer opponent plays and how it is picked. Fairness puts itself between a
 * duel and the real backend and action factory, passes their answers on, and records for the
 * possible moves what chance their weights gave them and which one was taken. Frequency adds this
 * up, so that after many duels the counts can be held against the weights. The tests on DuelRoom
 * look at the choice of the opponent, its experience, and the case where it has no move.
 */
#include <gmock/gmock.h>

#include <cmath>

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/MultiplayerSessionFactory.h"
#include "game/duels/MultiplayerSimulationModule/Feature/MultiplayerOpponentBackendService.h"
#include "game/duels/MultiplayerSimulationModule/Feature/OpponentActionFactory.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

// How often a kind of move came, and how often it should have.
struct Frequency {
  // Has to be called for moves that were not chosen as well. A chance of 0.25 adds 0.25 to the
  // expected count and 0.25 * 0.75 = 0.1875 to the variance either way.
  void Add(double chance, bool isChosen) {
    expected += chance;
    variance += chance * (1 - chance);
    chosen += isChosen;
  }
  // The distance in standard deviations: 60 chosen where 50 were expected, with a variance of 25,
  // gives 10 / 5 = 2. A move that was always the only one has no variance, and the result is 0
  // instead of a division by zero.
  double Deviations() const { return variance > 0 ? std::abs(chosen - expected) / std::sqrt(variance) : 0; }

  double expected = 0, variance = 0;
  int chosen = 0;
};

// Watches what the opponent does in hundreds of duels.
class Fairness : public DuelRoom, protected IMultiplayerOpponentBackendService, protected IOpponentActionFactory {
 protected:
  // The interfaces are protected bases, so the conversion to them has to happen inside the class.
  // _backend and _actions exist already, as members are initialised before this body runs.
  Fairness() {
    duels.container.Bind<IMultiplayerOpponentBackendService>().ToInstance(
        static_cast<IMultiplayerOpponentBackendService&>(*this));
    duels.container.Bind<IOpponentActionFactory>().ToInstance(static_cast<IOpponentActionFactory&>(*this));
  }

  Task<GameOddsType> WaitForMoveAsync(OpponentMoveRequest request, CancellationToken token) override {
    const GameOddsType chosen = co_await _backend->WaitForMoveAsync(request, token);
    const bool isLeading = duel.Score(SessionType::Opponent) > duel.Score(SessionType::Player);
    const auto weightOf = [&](GameOddsType action) {
      const std::string name = ToGameOddsString(action);
      return Service<IMultiplayerConfigLoader>().LoadOrCreateOpponentOdd(name)->GetOddsByDifficulty(
          request.difficultyType);
    };
    // Weights need not add up to 1: 30 and 10 become the chances 0.75 and 0.25. A tie in the score
    // is filed under trailing.
    double all = 0;
    for (const GameOddsType action : request.canExecuteActions) all += weightOf(action);
    for (const GameOddsType action : request.canExecuteActions)
      moves[{isLeading, action}].Add(weightOf(action) / all, action == chosen);
    co_return chosen;
  }
  OpponentSessionData GetOpponentForSession(bool, int) override { return {}; }

  std::vector<GameOddsType> GetAvailableActions(int remainingTurns, const PhraseModel& phrase) const override {
    return _actions.GetAvailableActions(remainingTurns, phrase);
  }
  MoveActionData GetActionData(GameOddsType gameOdds, const PhraseModel& phrase,
                               const AlphabetLetters& alphabetLetters) const override {
    const MoveActionData move = _actions.GetActionData(gameOdds, phrase, alphabetLetters);
    if (move.actionType == GameOddsType::EnterLetter) {
      const PhraseLetterModel& slot = phrase.letters[move.selectedLetterIndex];
      const bool isRight = slot.alphabetLetter->letter == move.inputKey;
      const bool isKnown = GetIndicatorType(slot) == IndicatorType::Bronze;
      // A right letter for a slot that is not known yet may only come at the carriage or beside
      // it: with the carriage at 5, that is 4, 5 or 6. Farther off, it would show that the
      // opponent reads the phrase.
      EXPECT_TRUE(!isRight || isKnown || std::abs(slot.index - phrase.carriageIndex) <= 1);
      EXPECT_TRUE(isRight || !isKnown) << "a mistake that nobody would make";
      // Even a mistake keeps to the kind of letter, a vowel for a vowel and a consonant for a
      // consonant.
      EXPECT_EQ(Find(alphabetLetters, move.inputKey, &AlphabetLetterModel::letter)->isVowel,
                slot.alphabetLetter->isVowel);
      ++letters;
    }
    return move;
  }

  Duel duel;
  std::map<std::pair<bool, GameOddsType>, Frequency> moves;
  mutable int letters = 0;

 private:
  const std::shared_ptr<MultiplayerOpponentBackendService> _backend =
      project.Create<MultiplayerOpponentBackendService>();
  const OpponentActionFactory _actions;
};

TEST_F(Fairness, TheOpponentPlaysAlikeWhetherItLeadsOrTrailsAndKnowsNoMoreThanAnybody) {
  for (const DifficultyType difficulty : {DifficultyType::Easy, DifficultyType::Medium, DifficultyType::Hard}) {
    moves.clear();
    for (int i = 0; i < 150; ++i) {
      duel = duels.Begin(duels.MakeAnyPhrase(), duels.MakeSides(difficulty), std::make_shared<AveragePlayer>());
      Duels::Finish(duel);
      ASSERT_EQ(*duel.ends, 1);
    }
    for (const auto& [move, frequency] : moves) {
      const auto& [isLeading, action] = move;
      // Chance alone carries a normally distributed count beyond 4 deviations about once in 16000
      // times, so a failure here speaks of bias and not of bad luck.
      EXPECT_LT(frequency.Deviations(), 4) << ToGameOddsString(action) << (isLeading ? " ahead" : " behind");
    }
  }
  // Without this, the checks in GetActionData could pass by not running. It asks for more than 6
  // letters per duel over 3 * 150 = 450 duels.
  EXPECT_GT(letters, 3000);
  EXPECT_THAT(lines.Lines(), testing::SizeIs(1)) << "only the log's own line";
}

TEST_F(DuelRoom, BeginnersMeetTheEasyOpponentAndOthersAllOfThem) {
  auto& opponents = Service<IMultiplayerOpponentBackendService>();
  std::map<std::string, int> met;
  for (int i = 0; i < 1000; ++i) {
    EXPECT_EQ(opponents.GetOpponentForSession(true, 10).difficultyType, DifficultyType::Easy);
    ++met[opponents.GetOpponentForSession(false, 11).id];
  }
  // In 1000 draws a share of 0.5 has a standard deviation of about 16, and one of 0.2 about 13, so
  // a margin of 60 is roughly four deviations or more.
  EXPECT_NEAR(met["easy"], 300, 60);
  EXPECT_NEAR(met["medium"], 500, 60);
  EXPECT_NEAR(met["hard"], 200, 60);
}

TEST_F(DuelRoom, ASecondBoosterMayBringAnotherOpponent) {
  // Either bot has just one of the two appearance chances, which settles the draw: one booster
  // leads to "usual", two lead to "strong".
  Configure("TournamentsCollection", R"([{"id": "MultiplayerV1", "duelConfig": "{\"StartingScore\": 40}",
      "roomBotConfig": "[{\"BotID\": \"usual\", \"BotType\": \"medium\", \"AppearanceChanceStandart\": 1},
                         {\"BotID\": \"strong\", \"BotType\": \"hard\", \"AppearanceChanceAfterAd\": 1}]",
      "boostersStart": "[{\"BoosterID\": \"FirstTurn\"}, {\"BoosterID\": \"DoubleHint\"},
                         {\"BoosterID\": \"PlusPointAnyLetter\", \"DropChance\": 1},
                         {\"BoosterID\": \"PlusPointLastLetter\", \"DropChance\": 1}]"}])");
  project.Resolve<ITutorialManager>().CompleteTutorialAndGiveReward(TutorialType::BasicMultiplayerGameplay);
  inventory.counts["currency/xp"] = 70;
  auto& manager = Service<IGameplayMultiplayerManager>();
  std::shared_ptr<MultiplayerLevelModel> level;
  for (int duel = 0; duel < 11; ++duel) level = manager.CreateSession()->Level();  // nobody is a beginner for longer
  const auto opponentOf = [&](const std::vector<PassiveBoosterType>& boosters) {
    const auto player = manager.GetPlayerSession(duels.BoostersOf(boosters))->ProfileModel();
    EXPECT_EQ(player->currentXp, 70);
    const auto opponent = Keep(manager.GetOpponentSession(level, player, {}))->ProfileModel();
    EXPECT_EQ(player->LevelScore() + opponent->LevelScore(), 40 + 40);
    return opponent->id;
  };
  EXPECT_EQ(opponentOf({PassiveBoosterType::FirstTurn}), "usual");
  EXPECT_EQ(opponentOf({PassiveBoosterType::FirstTurn, PassiveBoosterType::DoubleHint}), "strong");
}

TEST_F(DuelRoom, TheOpponentIsSomebodyElseOfAboutTheSameExperience) {
  auto& factory = Service<MultiplayerSessionFactory>();
  const std::string own = Service<ICharacterController>().CharacterID();
  const struct { int experience, least, most; } cases[] = {{0, 10, 50}, {500, 450, 550}, {600, 500, 700}};
  for (const auto& [experience, least, most] : cases) {
    inventory.counts["currency/xp"] = experience;
    std::set<int> met;
    // The exact ends of the range must turn up, so there have to be many draws: 500 to 700 in tens
    // makes 21 values for 2000 of them.
    for (int i = 0; i < 2000; ++i) {
      const auto profile = factory.CreateOpponent({}, false, false)->ProfileModel();
      EXPECT_EQ(profile->currentXp % 10, 0);
      EXPECT_NE(profile->characterId, own);
      met.insert(profile->currentXp);
    }
    EXPECT_EQ(*met.begin(), least);
    EXPECT_EQ(*met.rbegin(), most);
  }
}

TEST_F(DuelRoom, AnOpponentThatCannotMoveLetsItsTimeRunOut) {
  OpponentMoveRequest request;
  request.canExecuteActions = {GameOddsType::UseHint};  // weighs nothing for an easy one
  std::optional<GameOddsType> move;
  engine::Keep(Service<IMultiplayerOpponentBackendService>().WaitForMoveAsync(request, {}), move).Forget();
  // The answer has to be there after a single step, or move is still empty and differs from
  // FailTimer.
  Loop::Step();
  EXPECT_EQ(move, GameOddsType::FailTimer);
}

}  // namespace
}  // namespace game
