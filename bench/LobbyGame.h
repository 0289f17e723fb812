#pragma once

#include <benchmark/benchmark.h>

#include "app/Game.h"
#include "engine/data/Files.h"
#include "engine/draw/Painter.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "tests/Player.h"

namespace game {

// The whole game of a new player who stands in the lobby. It leaves nothing behind.
class LobbyGame {
 public:
  explicit LobbyGame(benchmark::State& state) {
    engine::Player::Open();
    Game::Options options;
    options.dataFolder = _folder;
    _game.emplace(options);
    Reach(GameState::Lobby, state);
    engine::Loop::RunFor(1);
  }
  ~LobbyGame() {
    _game.reset();
    engine::Files::DeleteTree(_folder);
  }

  template <class T>
  T& Service() {
    return _game->Project().Resolve<T>();
  }
  void Reach(GameState wanted, benchmark::State& state) {
    if (!engine::Loop::RunUntil([&] { return Service<IGlobalStateManager>().CurrentState() == wanted; }))
      state.SkipWithError("The game does not get there.");
  }

  // A frame up to the rasterising.
  void Step() {
    engine::Loop::Step();
    if (!engine::SceneTree::NeedsDrawing()) return;
    _painter.Begin(1080, 1920, {});
    engine::SceneTree::Draw(_painter);
  }

 private:
  const std::string _folder = std::filesystem::temp_directory_path() / ("lobby-bench" + std::to_string(getpid()));
  std::optional<Game> _game;
  engine::Painter _painter;
};

}  // namespace game
