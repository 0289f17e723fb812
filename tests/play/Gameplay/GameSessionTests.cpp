/*
 * Plays whole moves through a game session and checks letter states, the selection, the outcome
 * and the actions fired for the view. A move changes the level first and then fires its actions in
 * order, and the test bed records their names. Fired returns the names since it was last called,
 * so a bare call to it discards those of earlier moves. Tests build a level from a short text,
 * hand it to Play and then type letters.
 */
#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

using testing::ElementsAre;

struct Sessions : testing::Test, LevelsTestBed {
  Sessions() { SaveNothing(); }

  // Types a letter for the selected one.
  void Type(char16_t letter) { session->ProcessInputAsync(letter, {}).Forget(); }
  int Selected() const { return session->Level()->phrase.carriageIndex; }
  PhraseLetterState StateOf(int letter) const { return session->Level()->phrase.letters[letter].state; }

  std::shared_ptr<IGameSession> session;
};

TEST_F(Sessions, ACorrectLetterOpensAndTheSelectionMovesOn) {
  session = Play(Build(u"e_ab_e_"));
  Type(u'é');  // a variant of the letter is as good
  EXPECT_EQ(StateOf(0), PhraseLetterState::Opened);
  // Letter 1 is open from the start, so the selection passes from 0 to 2.
  EXPECT_EQ(Selected(), 2);
  EXPECT_THAT(Fired(),
              ElementsAre("OpenCorrectPhraseLetterAction", "HighlightKeyboardLetterAction", "MoveCarriageAction"));
  EXPECT_EQ(levelManager->saves, 1);
}

TEST_F(Sessions, TheLastLetterWinsAndTheMoveEndsWithItsAnimations) {
  session = Play(Build(u"ab_"));
  // From here on animations stay unfinished until the test sets the result.
  animation.emplace();
  const Task<> move = session->ProcessInputAsync(u'b', {});
  // The level is won as soon as the letter is typed. Only the task of the move waits for the
  // animations.
  EXPECT_EQ(session->State(), GameSessionState::LevelCompleted);
  EXPECT_FALSE(move.IsFinished());
  animation->SetResult();
  EXPECT_TRUE(move.IsFinished());
  EXPECT_THAT(Fired(), ElementsAre("CompletePhraseLetterAction", "CompleteKeyboardLetterAction"));
}

TEST_F(Sessions, AFastTypistNeverWaitsForAnimations) {
  session = Play(Build(u"a_b_c_"));
  animation.emplace();
  // These moves do not end the level, so their tasks finish although no animation has. That holds
  // for the wrong letter as well.
  EXPECT_TRUE(session->ProcessInputAsync(u'a', {}).IsFinished());
  EXPECT_TRUE(session->ProcessInputAsync(u'x', {}).IsFinished());
  EXPECT_TRUE(session->ProcessInputAsync(u'b', {}).IsFinished());
  EXPECT_EQ(session->State(), GameSessionState::WaitingForInput);
}

TEST_F(Sessions, MistakesLoseAndAReviveLeavesSomeBeforeTheLimit) {
  SetSettings(R"({"errorsDeletePerReward": 2})");
  session = Play(Build(u"a_b_"));
  // "b" is in the phrase but not at the selected place, so its key stays usable.
  Type(u'b');
  EXPECT_THAT(Fired(), ElementsAre("ShowIncorrectPhraseLetterAction"));
  Type(u'x');  // the phrase does not have it
  EXPECT_THAT(Fired(), ElementsAre("ShowIncorrectPhraseLetterAction", "DisableKeyboardLetterAction"));
  EXPECT_EQ(Selected(), 0);
  EXPECT_EQ(session->Level()->alphabetLettersWithDiacritics.Find(u'x')->state, AlphabetLetterState::Completed);
  EXPECT_EQ(session->State(), GameSessionState::WaitingForInput);
  // The third mistake reaches the limit and loses the level.
  Type(u'z');
  EXPECT_EQ(session->State(), GameSessionState::LevelFailed);

  session->ReviveAsync({}).Forget();
  EXPECT_EQ(session->State(), GameSessionState::WaitingForInput);
  // The revive takes away two mistakes as set above: 3 - 2 = 1. The statistics keep all three,
  // each made at letter 0.
  EXPECT_EQ(session->Level()->mistakesCount, 1);
  EXPECT_THAT(session->Level()->stats.mistakeIndexes, ElementsAre(0, 0, 0));
}

TEST_F(Sessions, ArrowsMoveTheSelectionAndAreNoMoves) {
  session = Play(Build(u"a_bc_d_"));
  // Going left from the first hidden letter wraps round to the last one, letter 3, and going right
  // returns to 0.
  session->DirectionalMoveCarriageAsync(ArrowDirection::Left, {}).Forget();
  EXPECT_EQ(Selected(), 3);
  session->DirectionalMoveCarriageAsync(ArrowDirection::Right, {}).Forget();
  EXPECT_EQ(Selected(), 0);
  EXPECT_EQ(levelManager->saves, 0);
}

TEST_F(Sessions, AMoveThatFailsDoesNotFreezeTheGame) {
  session = Play(Build(u"a_b_"));
  const engine::LogCapture log;
  // The move fails with an exception that ends up in the log. The session must still go back to
  // waiting for input, or the level could not be solved.
  session->UseBoosterAsync("no such booster", {}).Forget();
  EXPECT_TRUE(log.Has("Unknown booster ID: no such booster"));
  EXPECT_EQ(session->State(), GameSessionState::WaitingForInput);
  Solve(*session);
  EXPECT_EQ(session->State(), GameSessionState::LevelCompleted);
}

TEST_F(Sessions, AnAdMayOutliveTheScreenThatAskedForIt) {
  SetSettings(R"({"hintsPerReward": 2})");
  session = Play(Build(u"a_b_"));
  // The inventory has none of these boosters, so this asks for an ad.
  session->UseBoosterAsync("booster/openLetter", {}).Forget();
  // The session goes away before the ad ends, yet the reward of two must still reach the
  // inventory.
  session.reset();
  Loop::RunFor(0.1);
  EXPECT_EQ(inventory.GetCount("booster/openLetter"), 2);
}

// The action and the gate are taken by value, so the suspended coroutine keeps its own copies. The
// variable behind the reference has to outlive the wait.
Task<> ReadLater(OpenCorrectPhraseLetterAction action, engine::CompletionSource<> gate, char16_t& read) {
  Task<> wait = gate.Wait();
  co_await wait;
  // This runs after the session has been dropped, so the action itself must keep the letter alive.
  read = action.letter->letter;
}

TEST_F(Sessions, ReactionsMayOutliveTheSessionAndItsLevel) {
  // There are two hidden "a"s, so the first one typed fires the open action. The last of its kind
  // would fire the complete action instead.
  session = Play(Build(u"a_ba_b"));
  engine::CompletionSource<> gate;
  char16_t read = 0;
  session
      ->RegisterActionReaction<OpenCorrectPhraseLetterAction>(
          [&](OpenCorrectPhraseLetterAction action, CancellationToken) { return ReadLater(action, gate, read); })
      .Release();
  Type(u'a');
  session.reset();
  gate.SetResult();
  EXPECT_EQ(read, u'a');
}

TEST_F(Sessions, ARecordWithoutReactionFailsAndReactionsRunInTurn) {
  const auto reactor = container.ResolveShared<IActionReactor>();
  std::string order;
  engine::CompletionSource<> gate;
  auto first = reactor->RegisterActionReaction<OpenTooltipQuoteAction>([&](auto, auto) {
    order += "1";
    return gate.Wait();
  });
  auto second = reactor->RegisterActionReaction<OpenTooltipQuoteAction>([&](auto, auto) {
    order += "2";
    return CompletedTask();
  });
  const Task<> both = reactor->ExecuteActionReaction(OpenTooltipQuoteAction(), {});
  // The second reaction must not start before the task of the first has finished.
  EXPECT_EQ(order, "1");
  gate.SetResult();
  EXPECT_EQ(order, "12");
  first.Unsubscribe();
  second.Unsubscribe();
  const engine::LogCapture log;
  // With both reactions unsubscribed, the same action fails and the failure is logged.
  reactor->ExecuteActionReaction(OpenTooltipQuoteAction(), {}).Forget();
  EXPECT_TRUE(log.Has("No action reaction registered for type game::OpenTooltipQuoteAction"));
}

struct Blockers : Sessions {
  static constexpr LockerSideState Both = LockerSideState::Left | LockerSideState::Right;
};

TEST_F(Blockers, ASingleLockerOpensWithOneNeighbourADoubleOneWithBoth) {
  const auto level = Build(u"a_b_c_d_e_f_g_");
  // The last argument holds the sides already unlocked, which is none at the start.
  PutBlocker<LockerPhraseBlockModel>(*level, 1, PhraseBlockType::SingleLocker, Both, LockerSideState::None);
  PutBlocker<LockerPhraseBlockModel>(*level, 4, PhraseBlockType::DoubleLocker, Both, LockerSideState::None);
  session = Play(level);
  // Letter 0 is one neighbour of the single locker at 1, and that is enough to free it.
  Type(u'a');
  EXPECT_EQ(StateOf(1), PhraseLetterState::Hidden);
  EXPECT_EQ(Selected(), 1);  // jumps onto the letter that was freed
  EXPECT_THAT(Fired(), ElementsAre("CompletePhraseLetterAction", "CompleteKeyboardLetterAction",
                                   "CompleteSingleLockerAction", "MoveCarriageAction"));
  for (const char16_t letter : {u'b', u'c'}) Type(letter);
  Fired();
  // Letter 3 is only the left neighbour of the double locker at 4, so one side is unlocked and the
  // letter stays blocked.
  Type(u'd');
  EXPECT_EQ(StateOf(4), PhraseLetterState::Blocked);
  EXPECT_EQ(Selected(), 5);  // passes over the locker
  EXPECT_EQ(Fired().at(2), "UnlockLockerSideAction");
  // Letter 5 is the right neighbour, which unlocks the other side.
  Type(u'f');
  EXPECT_EQ(StateOf(4), PhraseLetterState::Hidden);
  EXPECT_EQ(Selected(), 6);
  EXPECT_EQ(Fired().at(2), "CompleteDoubleLockerAction");
}

TEST_F(Blockers, EveryCorrectLetterCountsAllCountdownsDown) {
  const auto level = Build(u"a_b_c_d_");
  const auto& two = PutBlocker<CountdownPhraseBlockModel>(*level, 3, PhraseBlockType::Countdown, 2);
  PutBlocker<CountdownPhraseBlockModel>(*level, 1, PhraseBlockType::Countdown, 1);
  session = Play(level);
  // A wrong letter does not count down.
  Type(u'x');
  EXPECT_EQ(two.counter, 2);
  Fired();
  // One correct letter lowers both counters, 2 to 1 and 1 to 0. That gives two updates but only
  // one completion.
  Type(u'a');
  EXPECT_EQ(two.counter, 1);
  EXPECT_EQ(StateOf(1), PhraseLetterState::Hidden);
  EXPECT_THAT(Fired(),
              ElementsAre("CompletePhraseLetterAction", "CompleteKeyboardLetterAction", "UpdateCountdownCounterAction",
                          "UpdateCountdownCounterAction", "CompleteCountdownAction", "MoveCarriageAction"));
  // The letter freed a move ago counts as well and takes the other counter from 1 to 0.
  Type(u'b');
  EXPECT_EQ(StateOf(3), PhraseLetterState::Hidden);
}

// One hint may open all letters of a kind: those under blockers, and the neighbours of lockers.
TEST_F(Blockers, WhatAHintHasOpenedStaysOpenAndOpensLockers) {
  const auto level = Build(u"a_b_a_c_c_d_");
  PutBlocker<LockerPhraseBlockModel>(*level, 1, PhraseBlockType::DoubleLocker, Both, LockerSideState::None);
  PutBlocker<CountdownPhraseBlockModel>(*level, 4, PhraseBlockType::Countdown, 1);
  // Both neighbours of the locker at 1 are "a", so this opens both of its sides without a move
  // having been played.
  OpenAllPhraseLetters(*level->phrase.letters[0].alphabetLetter);
  // Letter 4 lies open under its countdown. When the countdown ends, the letter must not be hidden
  // again.
  level->phrase.letters[4].state = PhraseLetterState::Opened;
  session = Play(level);
  EXPECT_EQ(Selected(), 3);
  Type(u'c');
  EXPECT_EQ(StateOf(4), PhraseLetterState::Completed);
  // The locker opens with this move, although letter 3 is not its neighbour.
  EXPECT_EQ(StateOf(1), PhraseLetterState::Hidden);
  const std::vector<std::string> fired = Fired();
  EXPECT_EQ(std::count(fired.begin(), fired.end(), "CompleteCountdownAction"), 1);  // its view goes all the same
}

// One hint may open more letters than it counts.
TEST_F(Blockers, ACountdownEndsWhenNoOtherLetterIsLeft) {
  const auto level = Build(u"a_a_a_b_c_");
  // Once every "a" is open, only the letters under these two blockers are left, and counters of 3
  // and 4 could never run out.
  PutBlocker<CountdownPhraseBlockModel>(*level, 3, PhraseBlockType::Countdown, 3);
  PutBlocker<CountdownPhraseBlockModel>(*level, 4, PhraseBlockType::Countdown, 4);
  OpenAllPhraseLetters(*level->phrase.letters[0].alphabetLetter);
  session = Play(level);
  Type(u'a');
  // One blocker gives way, so that there is something to type. The other holds until "b" is typed.
  EXPECT_EQ(StateOf(3), PhraseLetterState::Hidden);
  EXPECT_EQ(StateOf(4), PhraseLetterState::Blocked);
  Type(u'b');
  Type(u'c');
  EXPECT_EQ(session->State(), GameSessionState::LevelCompleted);
}

TEST_F(Blockers, ScratchCardsGoWithTheLastLetterOfTheirCode) {
  LevelLocalizationConfig text;
  text.scratchesAmount = 1;
  session = Play(Build(u"a_a_", text, MechanicType::Scratch));
  Type(u'a');
  Fired();
  Type(u'a');
  EXPECT_THAT(Fired(), ElementsAre("CompletePhraseLetterAction", "CompleteKeyboardLetterAction",
                                   "CompleteScratchAction", "CompleteScratchAction"));
  // The actions alone would not show this, so the state of each card in the model is checked too.
  for (const auto& [card, letter] : session->Level()->phrase.lines[0].specificPhraseBlocksModel.phraseBlocksScratches)
    EXPECT_EQ(card->state, ScratchState::Completed) << "a saved level must not bring it back";
}

TEST_F(Blockers, ACornerPaperIsDoneWhenEachOfItsCodesIsKnown) {
  session = Play(Build(u"aabbc_", {}, MechanicType::CornerPaper));
  ASSERT_EQ(session->Level()->cornerPaper->papers.size(), 1u);
  const PaperModel& paper = session->Level()->cornerPaper->papers[0];
  Type(u'a');
  Type(u'a');
  // Both "a"s leave the paper unfinished. The "b" after them completes it, and the action comes
  // with that move.
  EXPECT_EQ(paper.state, PaperState::InProgress);
  Fired();
  Type(u'b');
  EXPECT_EQ(paper.state, PaperState::Completed);
  EXPECT_THAT(Fired(), testing::Contains("CompleteCornerPaperAction"));
}

TEST_F(Sessions, AHintHidesForAMistakeAndGoesWithItsLastLetter) {
  LevelLocalizationConfig text;
  // The hint covers the first two letters, "a" and "b".
  text.hints = {{0, 1, "a pair"}};
  session = Play(Build(u"a_b_ c_d_", text));
  // "c" is wrong for letter 0, so the hint makes way for the mistake and then comes back.
  Type(u'c');
  EXPECT_THAT(Fired(),
              ElementsAre("ShowIncorrectPhraseLetterAction", "HidePhrasePartHintAction", "ShowPhrasePartHintAction"));
  Type(u'a');
  EXPECT_THAT(Fired(), testing::IsSupersetOf({"SelectPhrasePartHintLettersAction", "ShowPhrasePartHintAction"}));
  Type(u'b');
  EXPECT_THAT(Fired(), testing::IsSupersetOf({"HidePhrasePartHintAction", "HidePhrasePartHintLettersAction"}));
  // Its last letter is solved, so the hint is removed from the level and not just hidden.
  EXPECT_TRUE(session->Level()->phrase.hints.empty());
}

TEST_F(Sessions, ThePictureIsSolvedFirstAndItsMistakesMayBeFree) {
  SetSettings(R"({"picturesFreeMistakes": 1})");
  LevelLocalizationConfig text;
  // Places 3 to 5 count the space in the text. In the phrase, which leaves spaces out, they are
  // letters 2 to 4: "c", "d" and "e".
  text.picture = PictureConfig{3, 5, "boat"};
  const auto level = Build(u"a_b_ c_d_e_", text, MechanicType::Pictures);
  session = Play(level, GameSessionType::Picture);
  EXPECT_EQ(Selected(), 2);
  Type(u'x');
  // The one free mistake is noted for the picture and does not count against the level.
  EXPECT_EQ(level->mistakesCount, 0);
  EXPECT_EQ(level->picture->stats.mistakesDone, 1);
  session->DirectionalMoveCarriageAsync(ArrowDirection::Left, {}).Forget();
  // Left of the picture's first letter is its own last one, 4, and not letter 1.
  EXPECT_EQ(Selected(), 4);  // never leaves the picture
  Solve(*session);
  EXPECT_EQ(session->State(), GameSessionState::LevelCompleted);
  // Solving the picture ends its session while the rest of the phrase is still hidden.
  EXPECT_EQ(StateOf(0), PhraseLetterState::Hidden);

  // The same level is played on in an ordinary session, where a mistake counts.
  session = Play(level);
  Type(u'x');
  EXPECT_EQ(level->mistakesCount, 1);
  EXPECT_EQ(level->stats.mistakesDoneWithoutStage, 1);
  Solve(*session);
  EXPECT_EQ(session->State(), GameSessionState::LevelCompleted);
}

}  // namespace
}  // namespace game
