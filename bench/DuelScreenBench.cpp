#include "bench/LobbyGame.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "tests/duels/Duels.h"

namespace game {
namespace {

// A frame of a duel up to the rasterising, in the round of whoever begins: while the player thinks, or while the
// opponent plays. "opening" is the longest frame before.
void DuelScreenFrame(benchmark::State& state, PassiveBoosterType ofPlayer) {
  LobbyGame game(state);
  DuelSetup duels(game.Project());
  const MultiplayerGamePopupOptions options{duels.MakeAnyPhrase(),
                                            duels.MakeSides(DifficultyType::Easy, duels.BoostersOf({ofPlayer})), false};
  const auto table = engine::Assets::Load<SceneObject>("Popups/GameplayMultiplayerPopup");  // as the scene does
  double opening = 0;
  for (int frame = 0; frame < 180; ++frame) {
    const double start = Seconds();
    if (frame == 0)
      game.Service<INavigation>()
          .Navigate(NavigationRoutes::MultiplayerGameplayPopup, {{kMultiplayerGamePopupOptions, options}})
          .Forget();
    game.Step();
    opening = std::max(opening, Seconds() - start);
  }
  state.counters["opening"] = opening * 1000;
  for (auto _ : state) game.Step();
}
BENCHMARK_CAPTURE(DuelScreenFrame, ThePlayerThinks, PassiveBoosterType::FirstTurn)
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(1200);
BENCHMARK_CAPTURE(DuelScreenFrame, TheOpponentPlays, PassiveBoosterType::SecondTurn)
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(1200);

// The same while three reels roll, before the duel.
void RollingBoosters(benchmark::State& state) {
  LobbyGame game(state);
  INavigation& navigation = game.Service<INavigation>();
  navigation.Navigate(NavigationRoutes::BoostersSelectionPopup).Forget();
  for (int frame = 0; frame < 60; ++frame) game.Step();
  navigation.OnCloseWindowHandler().Raise(NavigationRoutes::LoadingScenePopup);
  for (auto _ : state) game.Step();
}
BENCHMARK(RollingBoosters)->Unit(benchmark::kMicrosecond)->Iterations(220);

}  // namespace
}  // namespace game
