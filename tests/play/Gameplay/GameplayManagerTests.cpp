/*
 * Checks how the gameplay manager picks, builds, saves and restores levels, using a small journey
 * put into the test bed's collections. Start resolves the manager from the Gameplay module and
 * begins the journey. A second Game made with the first one's profile plays the part of the next
 * program start, since the profile is all that they share. Restarting a level and keeping the
 * screen awake are checked here too.
 */
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "game/base/GameCommon/Feature/GlobalStateManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/LevelProgressData.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/play/Gameplay/Feature/Services/GameStateProcessors.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

// The game with a journey of three levels, the second of which can't be built.
struct Game : LevelsTestBed, IGameplay {
  // Pass the profile of an earlier Game to go on from its saves. Without one, the player is new.
  explicit Game(std::shared_ptr<MemoryProfile> player = std::make_shared<MemoryProfile>()) : LevelsTestBed(player) {
    content::GlobalJourneyLevelsContainer levels;
    content::LevelLocalizationENContainer texts;
    for (int i = 1; i <= 3; ++i) {
      const std::string id = "level " + std::to_string(i);
      auto& level = *levels.add_items();
      level.set_levelnumber(i);
      level.set_leveltype(i == 3 ? "Hard" : "Basic");
      // "Numerals" is no known cipher type, and this is what makes level 2 impossible to build.
      level.set_ciphertype(i == 2 ? "Numerals" : "Numbers");
      level.set_leveliden(id);
      auto& text = *texts.add_items();
      text.set_id(id);
      text.set_quoteshort(" Many words ");
      for (const int index : {0, 2, 5, 9}) text.add_cipherindices(index);
    }
    Fill<GlobalJourneyLevelsCollection>(levels);
    Fill<LevelLocalizationENCollection>(texts);
  }

  std::shared_ptr<GameModel> Start() { return Module().Resolve<IGameplayManager>().StartJourneyGame(false); }
  engine::Container& Module() { return container.Resolve<engine::Container>("Gameplay"); }
  // The test acts as the open screen itself and keeps the model that a restart hands to it.
  void RestartGame(std::shared_ptr<GameModel> gameModel) override { restarted = std::move(gameModel); }

  std::shared_ptr<GameModel> restarted;
};

TEST(GameplayManager, ALevelGoesOnAfterTheNextStartOfTheProgram) {
  Game game;
  const auto before = game.Start()->gameSessions[0]->session->Level();
  EXPECT_EQ(before->levelId, "level 1");
  const auto session = game.Play(before);
  // A wrong letter, which is the one mistake expected after the restart.
  session->ProcessInputAsync(u'z', {}).Forget();
  // Nothing waits for this to end. The two levels are compared letter by letter, however far it
  // got.
  TypeSolution(*session).Forget();

  Game again(game.profile);
  const auto model = again.Start();
  const auto after = model->gameSessions[0]->session->Level();
  EXPECT_FALSE(model->FirstStart());
  EXPECT_EQ(after->mistakesCount, 1);
  for (size_t i = 0; i < before->phrase.letters.size(); ++i) {
    EXPECT_EQ(after->phrase.letters[i].state, before->phrase.letters[i].state);
    // The codes must be restored and not dealt anew, or the player would find other numbers under
    // the same letters.
    EXPECT_EQ(after->phrase.letters[i].alphabetLetter->cipher, before->phrase.letters[i].alphabetLetter->cipher);
  }
}

TEST(GameplayManager, LevelsFollowInOrderAndOneThatCannotBeBuiltIsPassedOver) {
  Game game;
  game.Start();
  game.container.Resolve<ILevelManager>().CompleteLevel(LevelType::Basic, 9);
  // Level 1 is done and level 2 fails to build, so the manager logs the failure and goes on to
  // level 3.
  const auto next = game.Start();
  EXPECT_EQ(next->LevelId(), "level 3");
  EXPECT_EQ(next->LevelType(), LevelType::Hard);
  EXPECT_THAT(game.log.Errors(),
              testing::Contains("error: Level level 2 (en) can't be built: Unknown CipherType: Numerals"));
}

TEST(GameplayManager, ABrokenSaveIsReplacedByANewLevel) {
  Game game;
  game.Start();
  LevelProgressData saved = game.profile->Get<LevelProgressData>();
  // Only the text is changed, so it no longer fits the rest of the save.
  saved.levelLocalization->quoteShort = u"More  word";
  game.profile->Set(saved);

  Game again(game.profile);
  const auto model = again.Start();
  EXPECT_EQ(model->LevelId(), "level 1");
  // The replacement counts as a first start, unlike a level that is continued.
  EXPECT_TRUE(model->FirstStart());
  EXPECT_THAT(again.log.Errors(),
              testing::ElementsAre(testing::StartsWith("error: Error occurred while loading the level: ")));
}

TEST(GameplayManager, ARestartPlaysANewLevelOnTheOpenScreen) {
  Game game;
  const auto before = game.Start()->gameSessions[0]->session->Level();
  // A screen has to be registered before a restart, because it is the one that receives the new
  // model.
  auto registration = game.Module().Resolve<IGameplayProvider>().Register(game);
  game.container.Resolve<IRestartLevelService>().Restart(LevelType::Basic);
  ASSERT_TRUE(game.restarted);
  EXPECT_NE(game.restarted->gameSessions[0]->session->Level(), before);
  EXPECT_FALSE(game.restarted->FirstStart());  // so that no introduction is shown again
  registration.Unsubscribe();
  // Without a registered screen a restart throws.
  EXPECT_THROW(game.container.Resolve<IRestartLevelService>().Restart(LevelType::Basic), std::logic_error);
}

TEST(GameplayManager, TheScreenStaysAwakeDuringPlay) {
  // Made before the processor, so that it records every call from the start.
  const engine::DeviceRecorder device;
  GlobalStateManager state;
  ScreenSleepProcessor processor(state);
  processor.Initialize();
  for (const GameState next : {GameState::Gameplay, GameState::Completed}) state.SetGameState(next);
  processor.Dispose();
  // The processor is disposed by now, so a return to gameplay must not add a second "awake on".
  state.SetGameState(GameState::Gameplay);
  EXPECT_EQ(device.actions, (std::vector<std::string>{"awake on", "awake off"}));
}

}  // namespace
}  // namespace game
