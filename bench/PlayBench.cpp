#include <benchmark/benchmark.h>

#include "app/Game.h"
#include "engine/data/Files.h"
#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "tests/Player.h"

namespace game {
namespace {

// A frame of the play screen up to the rasterising, while the selection moves eight times a second.
void PlayScreenFrame(benchmark::State& state) {
  const std::string folder = std::filesystem::temp_directory_path() / ("play-bench" + std::to_string(getpid()));
  {
    engine::Player::Open();
    Game::Options options;
    options.dataFolder = folder;
    Game game(options);
    const auto reach = [&game](GameState to) {
      return engine::Loop::RunUntil([&] { return game.Project().Resolve<IGlobalStateManager>().CurrentState() == to; });
    };
    reach(GameState::Lobby);
    engine::Loop::RunFor(1);
    game.Project().Resolve<ISceneTransitionService>().Navigate(NavigationRoutes::GameplayScene).Forget();
    if (!reach(GameState::Gameplay)) state.SkipWithError("There is no level.");
    engine::Loop::RunFor(2);
    engine::Button& next = *engine::Player::Find("rightArrow/button").Get<engine::Button>();
    engine::Painter painter;
    int frame = 0;
    for (auto _ : state) {
      if (++frame % 8 == 0) next.Click();
      engine::Loop::Step();
      painter.Begin(1080, 1920, {});
      engine::SceneTree::Draw(painter);
    }
  }
  engine::Files::DeleteTree(folder);
}
BENCHMARK(PlayScreenFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace game
