/*
 * Checks the course of a duel: whose round it is, how long it lasts, what uses up a turn and how
 * the duel ends. Begin starts a duel without a simulated player and counts its turns and rounds,
 * and the tests then act by completing the keys, letters, arrows or boosters that the table waits
 * for and letting the loop run. The opponent plays by itself unless a test binds another service.
 * Several tests break a display, a reaction or the lesson on purpose, and the duel must still go
 * on and end no more than once.
 */
#include <gmock/gmock.h>

#include "game/duels/MultiplayerGameplay/Feature/Rounds/TutorialMatchRoundController.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using enum PassiveBoosterType;
using testing::ElementsAre;
using testing::SizeIs;

class DuelRounds : public DuelRoom {
 protected:
  // Nobody plays but the test. The player begins.
  void Begin(std::vector<PassiveBoosterType> ofPlayer = {FirstTurn}, std::vector<PassiveBoosterType> ofOpponent = {}) {
    duel = duels.Begin(duels.MakePhrase("duel-lesson"),
                       duels.MakeSides(DifficultyType::Easy, duels.BoostersOf(ofPlayer), duels.BoostersOf(ofOpponent)),
                       nullptr);
    // The duel is already running when this subscribes, so the first round is not among the noted
    // ones and the list begins with the second.
    noted = duel.table->Fired.Subscribe([this](const std::string& name, const void* action) {
      if (name == "StartNewRoundAction") {
        const auto& round = *static_cast<const StartNewRoundAction*>(action);
        rounds.push_back({round.sessionType, round.roundDurationInSeconds});
      }
      if (name == "ChangeSessionTurnAction") ++turns;
    });
    Loop::RunFor(1);  // the banner
  }
  MultiplayerLevelModel& Level() { return *duel.phrase->Level(); }
  void TypeRight() {
    // Completes the key that the duel is waiting for. The step after it lets the duel take the
    // letter and wait for the next.
    duel.table->keys.Complete(GetSelectedPhraseLetter(Level().phrase).alphabetLetter->letter);
    Loop::Step();
  }
  bool RunUntilRound(int round, double limit = 60) {
    return Loop::RunUntil([&] { return Level().amountOfRounds >= round; }, limit);
  }
  ~DuelRounds() override {
    // Closes what a test has left running. A duel without rounds has nothing to close.
    if (duel.rounds) Duels::Close(duel);
  }

  Duel duel;
  Subscription noted;
  std::vector<std::pair<SessionType, int>> rounds;
  int turns = 0;
};

TEST_F(DuelRoom, TwoHundredDuelsHaveOneEndEach) {
  for (int i = 0; i < 200; ++i) {
    // The remainder goes through the difficulties 0, 1 and 2 in turn.
    Duel duel = duels.Begin(duels.MakeAnyPhrase(), duels.MakeSides(static_cast<DifficultyType>(i % 3)),
                            std::make_shared<AveragePlayer>());
    Duels::Finish(duel);
    EXPECT_EQ(*duel.ends, 1);
    EXPECT_EQ(duel.phrase->State(), MultiplayerGameSessionState::LevelCompleted);
  }
  EXPECT_THAT(lines.Lines(), SizeIs(1)) << "only the log's own line";
}

TEST_F(DuelRounds, ARoundHasThreeTurnsAndNeitherArrowsNorHintsCostOne) {
  Begin();
  duel.rounds->StartRoundSequenceAsync({});  // does nothing
  duel.table->letters.Complete(Level().phrase.carriageIndex + 1);
  Loop::Step();
  std::vector<int> selected;
  // Right, right and left must lead back to where the first step ended, so the first and the third
  // index are equal.
  for (const ArrowDirection direction : {ArrowDirection::Right, ArrowDirection::Right, ArrowDirection::Left}) {
    duel.table->arrows.Complete(direction);
    Loop::Step();
    selected.push_back(Level().phrase.carriageIndex);
  }
  EXPECT_LT(selected[0], selected[1]);
  EXPECT_EQ(selected[0], selected[2]);
  duel.table->boosters.Complete("booster/openLetter");
  Loop::Step();
  EXPECT_EQ(inventory.GetCount("booster/openLetter"), 4);
  EXPECT_EQ(turns, 0);
  // Selecting, moving and the hint have left the count at zero, so the player still has all three
  // turns of the round.
  for (int i = 0; i < 3; ++i) TypeRight();
  EXPECT_EQ(turns, 3);
  EXPECT_EQ(Level().amountOfRounds, 1);
  // The next round waits a little after the third turn: it has not begun after 1.1 seconds and has
  // after 1.3.
  Loop::RunFor(1.1);
  EXPECT_EQ(Level().amountOfRounds, 1);
  Loop::RunFor(0.2);
  EXPECT_EQ(Level().amountOfRounds, 2) << "after a pause";
  Loop::RunFor(1);
  EXPECT_TRUE(duel.table->isLocked);
}

TEST_F(DuelRounds, TimeRunsOutWhateverItsDisplayThrows) {
  Begin();
  // Throws each time the remaining time is shown, which must not stop the time itself.
  const auto broken = duel.table->TimeShown.Subscribe([](float) { throw std::runtime_error("no display"); });
  // A round lasts 30 seconds, and Begin has used up one of them at most. After 28 more it may
  // still be running, and within the next 5 it has to be over.
  EXPECT_FALSE(Loop::RunUntil([&] { return Level().amountOfRounds > 1; }, 28));
  EXPECT_TRUE(RunUntilRound(2, 5)) << "without a pause";
  EXPECT_EQ(duel.sessions.player->ProfileModel()->stats.symbolsEnter, 0);
  EXPECT_NEAR(duel.sessions.player->ProfileModel()->stats.levelActiveTimeSeconds, 30, 1.5);
}

// Gives up at once whenever it is asked for a move, so no letter ever comes from the opponent.
struct Dreamer final : IMultiplayerOpponentBackendService {
  Task<GameOddsType> WaitForMoveAsync(OpponentMoveRequest, CancellationToken) override {
    return CompletedTask(GameOddsType::FailTimer);
  }
  OpponentSessionData GetOpponentForSession(bool, int) override { return {}; }
};

TEST_F(DuelRounds, AnOpponentThatGivesUpLetsItsTimeRunOut) {
  Dreamer dreamer;
  // Bound before Begin, so that the duel is made with this opponent.
  duels.container.Bind<IMultiplayerOpponentBackendService>().ToInstance(dreamer);
  Begin({SecondTurn});
  EXPECT_FALSE(RunUntilRound(2, 28));
  EXPECT_TRUE(RunUntilRound(2, 5));
  EXPECT_EQ(turns, 0);
}

TEST_F(DuelRounds, ALetterInTheLastMomentCountsAndALaterOneDoesNot) {
  Begin();
  float left = 30;
  const auto watching = duel.table->TimeShown.Subscribe([&](float remainingTime) { left = remainingTime; });
  // Reads the count right after the key without a step of the loop, so no time passes between the
  // letter and the check.
  const auto type = [this] {
    duel.table->keys.Complete(GetSelectedPhraseLetter(Level().phrase).alphabetLetter->letter);
    return duel.Profile(SessionType::Player).stats.symbolsEnter;
  };
  ASSERT_TRUE(Loop::RunUntil([&] { return left < 0.15f; }));
  EXPECT_EQ(type(), 1);
  ASSERT_TRUE(Loop::RunUntil([&] { return left == 0; }));
  // The count is still 1, because the key that came at zero was not taken.
  EXPECT_EQ(type(), 1);
}

TEST_F(DuelRounds, BoostersSayWhoBegins) {
  const struct {
    std::vector<PassiveBoosterType> ofPlayer, ofOpponent;
    bool isPlayerFirst;
  } cases[] = {{{FirstTurn}, {}, true}, {{SecondTurn}, {}, false}, {{}, {FirstTurn}, false}, {{}, {SecondTurn}, true}};
  // Either side can decide it: a side with SecondTurn gives the first round to the other. The
  // table is locked while the opponent plays, so the lock must be the opposite of isPlayerFirst.
  for (const auto& [ofPlayer, ofOpponent, isPlayerFirst] : cases) {
    Begin(ofPlayer, ofOpponent);
    EXPECT_NE(duel.table->isLocked, isPlayerFirst);
    Duels::Close(duel);
  }
}

TEST_F(DuelRounds, AMistakeMayPleaseTheOther) {
  Begin({FirstTurn}, {PlusForOpponentsMistake});
  TypeRight();
  EXPECT_EQ(duel.Score(SessionType::Opponent), 0);
  const AlphabetLetterModel* const right = GetSelectedPhraseLetter(Level().phrase).alphabetLetter;
  // Takes a, or b if a happens to be right, so the key is wrong for any letter.
  duel.table->keys.Complete(right->letter == u'a' ? u'b' : u'a');
  Loop::RunFor(1);
  EXPECT_EQ(duel.Score(SessionType::Opponent), 10);
}

TEST_F(DuelRounds, BoostersChangeTheTime) {
  Begin({FirstTurn, PlusPlayerTimeBig}, {MinusOpponentTimeSmall});
  EXPECT_TRUE(RunUntilRound(3, 120));
  // Both boosters meet in the player's round, which comes to 35 seconds, while the opponent's
  // stays at 30.
  EXPECT_THAT(rounds, ElementsAre(std::pair(SessionType::Opponent, 30), std::pair(SessionType::Player, 35)));
}

TEST_F(DuelRounds, WhatCantBeShownCountsAsShown) {
  // The three ways to fail: an error, a cancellation and a wait that never ends.
  const ActionReaction<ChangeSessionTurnAction> reactions[] = {
      [](auto, auto) -> Task<> { throw std::runtime_error("no pencil"); },
      [](auto, auto) -> Task<> { throw engine::OperationCanceledException(); },
      [](auto, auto) { return engine::CompletionSource<>().Wait(); }};
  for (const auto& reaction : reactions) {
    Begin();
    const auto broken = duel.phrase->RegisterActionReaction<ChangeSessionTurnAction>(reaction);
    // The opponent may have played in the last pass, and its turns are counted too.
    turns = 0;
    for (int turn = 1; turn <= 3; ++turn) {
      TypeRight();
      EXPECT_EQ(turns, turn);
      // Long enough for the duel to give up the reaction that never ends and to wait for the next
      // key. Without that the next letter would not be taken.
      Loop::RunFor(5);
    }
    Duels::Close(duel);
  }
}

TEST_F(DuelRounds, OneErrorCostsARoundAndNoMore) {
  Begin();
  // Registered with the reactor itself and not through the phrase as in the test above, so here
  // the error reaches the round. The optional lets the test take the reaction away again after one
  // turn.
  auto broken = std::optional(duel.phrase->ActionReactor()->RegisterActionReaction<ChangeSessionTurnAction>(
      [](auto, auto) -> Task<> { throw std::runtime_error("no pencil"); }));
  TypeRight();
  broken.reset();
  EXPECT_EQ(Level().amountOfRounds, 1);
  // The round is over early, although the player has used one of three turns.
  EXPECT_TRUE(RunUntilRound(2, 1.5));
  EXPECT_TRUE(RunUntilRound(3));
  Loop::RunFor(1);
  TypeRight();
  // The turn that failed, three of the opponent in the second round, and one of the player in the
  // third.
  EXPECT_EQ(turns, 1 + 3 + 1);
  EXPECT_EQ(
      std::ranges::count_if(lines.Lines(), [](const std::string& line) { return line.find("no pencil") != line.npos; }),
      1);
}

TEST_F(DuelRounds, TheLastLetterCountsWhateverFailsAfterIt) {
  Begin();
  const auto broken = duel.phrase->RegisterActionReaction<CompletePhraseLetterAction>(
      [](auto, auto) -> Task<> { throw std::runtime_error("no letter"); });
  // Every completed letter fails here, the last one too. The loop gives up after 600 waits of half
  // a second, and types only while the table is open to the player.
  for (int i = 0; i < 600 && *duel.ends == 0; ++i) {
    Loop::RunFor(0.5);
    if (!duel.table->isLocked) TypeRight();
  }
  EXPECT_EQ(*duel.ends, 1);
}

TEST_F(DuelRounds, WhoLeavesHearsOfNoEnd) {
  Begin();
  TypeRight();
  // Leaving stops the duel from both sides, its token and its rounds. A minute later no round has
  // followed and no end was reported.
  duel.leaving.request_stop();
  duel.rounds->StopRoundSequence();
  Loop::RunFor(60);
  EXPECT_EQ(Level().amountOfRounds, 1);
  EXPECT_EQ(*duel.ends, 0);
}

TEST_F(DuelRounds, TestersEndThemAsTheyLike) {
  const struct {
    const char* cheat;
    int player, opponent, playerAfter, opponentAfter;
  } cases[] = {{"WinLevelCheat", 120, 150, 450, 150},
               {"WinLevelCheat", 200, 150, 200, 150},
               {"LoseLevelCheat", 150, 150, 150, 450},
               {"DrawLevelCheat", 101, 150, 125, 125}};
  // Who has to win and is behind gets three times the other's points: 3 * 150 = 450. Who leads
  // already keeps the score. A draw shares the sum in whole numbers: 101 + 150 = 251, which gives
  // 125 to each.
  for (const auto& [cheat, player, opponent, playerAfter, opponentAfter] : cases) {
    Begin();
    duel.sessions.player->ProfileModel()->AddScore(player);
    duel.sessions.opponent->ProfileModel()->AddScore(opponent);
    // A name that the duel does not know must change nothing, or the scores and the single end
    // below would not fit.
    Service<IDebugCheatNotifier>().NotifyCheat("a cheat of other screens");
    Loop::RunFor(0.1);
    Service<IDebugCheatNotifier>().NotifyCheat(cheat);
    Loop::RunFor(2.2);
    EXPECT_EQ(*duel.ends, 1);
    EXPECT_EQ(duel.Score(SessionType::Player), playerAfter);
    EXPECT_EQ(duel.Score(SessionType::Opponent), opponentAfter);
    Duels::Close(duel);
  }
}

// Leads through the first rounds as the lesson does, or fails on the way.
struct ScriptedLesson final : Object, IMultiplayerGameplayTutorialTypePresenter {
  explicit ScriptedLesson(int stepsToFailure) : stepsToFailure(stepsToFailure) {}
  game::TutorialType TutorialType() const override { return game::TutorialType::BasicMultiplayerGameplay; }
  void SkipTutorial() override {}
  void CompleteCustomStep() override { isLevelOver = true; }
  void Initialize(Ref<TutorialContainerView>, IGameplayMultiplayerContext&,
                  ITutorialMatchRoundController& roundController) override {
    rounds = &roundController;
  }
  void Dispose() override { isDisposed = true; }
  // Calls Step five times, so 0 to 4 make it fail at the first to the fifth call, and 5 lets it
  // run to its end.
  Task<> PlayTutorial(CancellationToken token) override {
    Step();
    co_await rounds->ShowParticipantTurn(SessionType::Player, token);
    Step();
    co_await rounds->StartPlayerRound(token);
    co_await rounds->ShowParticipantTurn(SessionType::Opponent, token);
    Step();
    // Not awaited, because the lesson itself pauses this timer after 3.5 seconds to make the
    // opponent's move.
    rounds->StartTimerOpponentRound(token).Forget();
    co_await engine::Delay(3.5, token);
    rounds->PauseTimer();
    co_await rounds->EnterCorrectOpponentMove(token);
    Step();
    rounds->ResumeTimerAsync(token).Forget();
    co_await engine::Delay(1, token);
    rounds->PauseTimer();
    co_await rounds->EnterIncorrectOpponentMove(token);
    // This time the lesson waits until the resumed timer is done, and only then hands the rounds
    // over to the usual play.
    co_await rounds->ResumeTimerAsync(token);
    rounds->StartGeneralGameplayMode(token);
    // Set by CompleteCustomStep, so the lesson stays alive through the rest of the duel.
    co_await engine::Until([this] { return isLevelOver; }, token);
    Step();
  }
  void Step() {
    if (stepsToFailure-- == 0) throw std::runtime_error("the lesson fails");
  }

  int stepsToFailure;
  ITutorialMatchRoundController* rounds = nullptr;
  bool isLevelOver = false, isDisposed = false;
};

TEST_F(DuelRoom, TheLessonsDuelEndsOnceWhereverTheLessonFails) {
  for (int stepsToFailure = 0; stepsToFailure <= 5; ++stepsToFailure) {
    const std::shared_ptr<IMultiplayerGameplayTutorialTypePresenter> lesson =
        std::make_shared<ScriptedLesson>(stepsToFailure);
    Duel duel = duels.Begin<TutorialMatchRoundController>(duels.MakePhrase("duel-lesson"),
                                                          duels.MakeSides(DifficultyType::Easy),
                                                          std::make_shared<AveragePlayer>(), lesson);
    Duels::Finish(duel);
    // Gives a second end the time to come, so that the count below would show it.
    Loop::RunFor(5);
    EXPECT_EQ(*duel.ends, 1) << stepsToFailure;
  }
}

}  // namespace
}  // namespace game
