/*
 * Plays sessions with the booster that opens a letter and checks what it opens, how it is used up
 * and how an ad refills it. Taps are started without waiting, so effects checked right after one
 * must happen within the call, while the ad needs the loop to run. The cheats that end a level are
 * checked in the same way.
 */
#include "engine/core/Loop.h"
#include "engine/platform/StandIn.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterProgressData.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterManager.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

struct Lamp : testing::Test, LevelsTestBed {
  Lamp() {
    engine::StandIn::Reset();
    SetSettings(R"({"hintsPerReward": 2})");
  }
  void Tap(IGameSession& session) { session.UseBoosterAsync(BoosterIds::OpenLetterBooster, {}).Forget(); }
  std::shared_ptr<IGameSession> PlayWithLamp(std::shared_ptr<LevelModel> level) {
    const auto session = Play(std::move(level));
    // Using the booster raises this action, and an action without a reaction is an error. Release
    // lets the registration outlast this function.
    session->RegisterActionReaction<UpdateUsedBoosterAction>([](auto, auto) { return CompletedTask(); }).Release();
    return session;
  }
  int Count() { return container.Resolve<IGameplayBoosterManager>().GetBoosterCount(BoosterIds::OpenLetterBooster); }
};

TEST_F(Lamp, OpensTheSelectedLetterAtOnceAndIsSpent) {
  inventory.counts[BoosterIds::OpenLetterBooster] = 2;
  // An underscore hides the letter before it. Letters 0, 2 and 3 are hidden here, and "n" is open
  // from the start.
  const auto level = Build(u"a_na_b_");
  const auto session = PlayWithLamp(level);
  Tap(*session);
  // Another "a" is still hidden, so this one is Opened and not yet Completed.
  EXPECT_EQ(level->phrase.letters[0].state, PhraseLetterState::Opened);
  EXPECT_EQ(level->phrase.letters[2].state, PhraseLetterState::Hidden);
  EXPECT_EQ(level->stats.hintUsed, 1);
  EXPECT_EQ(Count(), 1);
  Tap(*session);
  EXPECT_EQ(level->phrase.letters[2].state, PhraseLetterState::Completed) << "the last of its kind";
  EXPECT_EQ(profile->Get<BoosterProgressData>().boosterStats.at(0).uses, 2);
}

TEST_F(Lamp, OpensAllLettersOfAKindWhereTheSettingsSaySo) {
  inventory.counts[BoosterIds::OpenLetterBooster] = 1;
  SetSettings(R"({"hintRevealMode": 1})");
  const auto level = Build(u"a_na_b_");
  // One booster is enough for both "a"s in this mode, so the second is done after a single tap.
  Tap(*PlayWithLamp(level));
  EXPECT_EQ(level->phrase.letters[2].state, PhraseLetterState::Completed);
}

TEST_F(Lamp, AnAdRefillsAnEmptyOneAndOpensNothing) {
  const auto level = Build(u"a_na_b_");
  const auto session = PlayWithLamp(level);
  Tap(*session);
  Tap(*session);  // the ad is on its way
  Loop::RunFor(0.1);
  // Two taps bring one reward of 2, not 4, and the reward itself is not spent on a letter.
  EXPECT_EQ(Count(), 2);
  EXPECT_EQ(level->phrase.letters[0].state, PhraseLetterState::Hidden);

  inventory.counts[BoosterIds::OpenLetterBooster] = 0;
  inventory.OnInventoryUpdated.Raise();
  // An ad that is not watched to the end gives nothing, and the session must accept input again.
  ads->isWatched = false;
  container.Resolve<IBoosterInventoryManager>().ResetBoosterCount(BoosterIds::OpenLetterBooster, "test", "test");
  Tap(*session);
  Loop::RunFor(0.1);
  EXPECT_EQ(Count(), 0);
  EXPECT_EQ(session->State(), GameSessionState::WaitingForInput);
}

struct Cheats : testing::Test, LevelsTestBed {
  GameSessionState After(const std::string& cheat) {
    const auto session = Play(Build(u"a_na_b_"));
    session->ProcessCheatAsync(cheat, {}).Forget();
    // The loop is not run, so the cheat must change the state within the call.
    return session->State();
  }
};

TEST_F(Cheats, EndALevel) {
  EXPECT_EQ(After("WinLevelCheat"), GameSessionState::LevelCompleted);
  EXPECT_EQ(After("LoseLevelCheat"), GameSessionState::LevelFailed);
}

}  // namespace
}  // namespace game
