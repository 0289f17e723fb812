#include "engine/data/Log.h"
#include "game/base/GameCommon/Feature/DisposablesCollector.h"
#include "game/base/GameCommon/Feature/GlobalStateManager.h"
#include "game/base/GameCommon/Feature/ScreenLockController.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"

namespace game {
namespace {

struct Observer final : IGameStateObserver {
  explicit Observer(std::function<void(GameState)> action) : action(std::move(action)) {}
  void OnGameStateChanged(GameState state) override { action(state); }
  std::function<void(GameState)> action;
};

TEST(GlobalState, TellsObserversInOrderOfChangesOfTheStateAlone) {
  GlobalStateManager manager;
  std::string log;
  Subscription registration, again, secondRegistration, lateRegistration;
  Observer second([&](GameState) { log += "2"; });
  Observer late([&](GameState) { log += "3"; });
  Observer first([&](GameState state) {
    log += state == GameState::Lobby ? "lobby" : "other";
    secondRegistration.Unsubscribe();
    lateRegistration = manager.RegisterObserver(late);
  });
  registration = manager.RegisterObserver(first);
  again = manager.RegisterObserver(first);
  registration.Unsubscribe();  // holds nothing any more
  secondRegistration = manager.RegisterObserver(second);
  manager.SetGameMode(GameMode::Standard);
  manager.SetGameState(GameState::InitialLoading);
  EXPECT_EQ(log, "");
  manager.SetGameState(GameState::Lobby);
  manager.SetGameState(GameState::Lobby);
  EXPECT_EQ(log, "lobby");
  manager.SetGameState(GameState::Loading);
  EXPECT_EQ(log, "lobbyother3");
}

TEST(ScreenLock, HoldsInputUntilTheLastRequestEnds) {
  struct View final : engine::Mortal, IInputBlockable {
    void BlockInput() override { log += "b"; }
    void UnblockInput() override { log += "u"; }
    std::string log;
  } view;
  ScreenLockController controller;
  controller.Initialize(view);
  controller.RequestBlockInput();
  controller.RequestBlockInput();
  controller.RequestUnblockInput();
  EXPECT_EQ(view.log, "b");
  controller.RequestUnblockInput();
  controller.RequestUnblockInput();
  controller.RequestBlockInput();
  EXPECT_EQ(view.log, "buub");
}

TEST(Disposables, AreAllDisposedOnceWhateverTheyThrow) {
  engine::LogCapture lines;
  std::string log;
  const auto broken = std::make_shared<ActionDisposable>([] { throw std::runtime_error("stuck"); });
  const auto good = std::make_shared<ActionDisposable>([&] { log += "good"; });
  const auto gone = std::make_shared<ActionDisposable>([&] { log += "gone"; });
  DisposablesCollector collector;
  collector.Track(nullptr);
  collector.Track(broken);
  collector.Track(gone);
  collector.Track(good);
  collector.Untrack(gone);
  collector.Dispose();
  collector.Dispose();
  EXPECT_EQ(log, "good");
  EXPECT_EQ(lines.Lines(), std::vector<std::string>{"error: Dispose failed: stuck"});
  good->Dispose();
  EXPECT_EQ(log, "good");
  EXPECT_TRUE(lines.Has("Error: ActionDisposable is already disposed"));
  EXPECT_TRUE(lines.Has("Previous dispose stack: "));
}

TEST(Disposables, ThatAreForgottenStillActAndHarmNobody) {
  engine::LogCapture lines;
  ActionDisposable([] { throw std::runtime_error("stuck"); });
  EXPECT_EQ(lines.Lines(), std::vector<std::string>{"exception: stuck"});
}

TEST(GameResult, TellsFailuresFromChangesOfTheLevel) {
  const struct {
    GameResultData result;
    bool isFailure, isLevelChanged;
  } cases[] = {{{}, false, false},
               {GameResultData::Fail(LevelType::Hard), true, false},
               {GameResultData::Reject(LevelType::Hard), false, true},
               {GameResultData::Success(LevelType::Basic), false, true},
               {GameResultData::Success(LevelType::Basic, ModeType::Multiplayer), false, false}};
  for (const auto& expected : cases) {
    EXPECT_EQ(expected.result.IsFailure(), expected.isFailure);
    EXPECT_EQ(expected.result.IsLevelChanged(), expected.isLevelChanged);
  }
}

}  // namespace
}  // namespace game
