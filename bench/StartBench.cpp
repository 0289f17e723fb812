#include "bench/LobbyGame.h"
#include "engine/data/Log.h"

namespace game {
namespace {

// The way to the first screen, without drawing and without waiting for frames: of a new player, and of one who returns.
void StartOfTheGame(benchmark::State& state) {
  const bool isNewPlayer = state.range(0);
  const engine::LogCapture log;
  engine::Looks::Load(std::string(kContentFolder) + "/looks.xml");
  Game::Options options;
  options.dataFolder = "/tmp/phrasewalk-bench" + std::to_string(getpid());
  const auto start = [&] {
    auto game = std::make_unique<Game>(options);
    auto& manager = game->Project().Resolve<IGlobalStateManager>();
    if (!Loop::RunUntil([&] { return manager.CurrentState() != GameState::InitialLoading; }))
      state.SkipWithError("The game does not begin");
    return game;
  };
  if (!isNewPlayer) Teach(*start());
  for (auto _ : state) {
    const auto game = start();
    state.PauseTiming();
    if (isNewPlayer) engine::Files::DeleteTree(options.dataFolder);
    state.ResumeTiming();
  }
  engine::Files::DeleteTree(options.dataFolder);
}
BENCHMARK(StartOfTheGame)->ArgName("newPlayer")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace game
