#include "bench/LobbyGame.h"
#include "engine/widgets/Button.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"

namespace game {
namespace {

// A frame of the play screen up to the rasterising, while the selection moves eight times a second.
void PlayScreenFrame(benchmark::State& state) {
  LobbyGame game(state);
  game.Service<ISceneTransitionService>().Navigate(NavigationRoutes::GameplayScene).Forget();
  game.Reach(GameState::Gameplay, state);
  Loop::RunFor(2);
  engine::Button& next = *engine::Player::Find("rightArrow/button").Get<engine::Button>();
  int frame = 0;
  for (auto _ : state) {
    if (++frame % 8 == 0) next.Click();
    game.Step();
  }
}
BENCHMARK(PlayScreenFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace game
