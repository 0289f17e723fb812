#pragma once

#include <benchmark/benchmark.h>

#include <ctime>

#include "app/Game.h"
#include "engine/data/Files.h"
#include "engine/draw/Font.h"
#include "engine/draw/Painter.h"
#include "engine/templates/Assets.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "tests/Player.h"

namespace game {

// What the main thread has computed, whatever else the machine does.
inline double Seconds() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

// From now on the player knows all lessons, and begins in the lobby.
inline void Teach(Game& game) {
  Loop::RunUntil([&] { return game.Project().Resolve<IUserProfile>().Inited(); });
  for (const TutorialType lesson : engine::ValuesOf<TutorialType>())
    game.Project().Resolve<ITutorialService>().CompleteTutorial(lesson);
}

// The whole game of a player who knows all lessons and stands in the lobby. It leaves nothing behind.
class LobbyGame {
 public:
  explicit LobbyGame(benchmark::State& state) {
    engine::Player::Open();
    Game::Options options;
    options.dataFolder = _folder;
    _game.emplace(options);
    Teach(*_game);
    Reach(GameState::Lobby, state);
    Loop::RunFor(1);
  }
  ~LobbyGame() {
    _game.reset();
    engine::Assets::UnloadUnused();  // the next game starts cold
    engine::Font::ForgetCoverages(0);
    engine::Files::DeleteTree(_folder);
  }

  engine::Container& Project() { return _game->Project(); }
  template <class T>
  T& Service() {
    return Project().Resolve<T>();
  }
  void Reach(GameState wanted, benchmark::State& state) {
    if (!Loop::RunUntil([&] { return Service<IGlobalStateManager>().CurrentState() == wanted; }))
      state.SkipWithError("The game does not get there.");
  }

  // A frame up to the rasterising.
  void Step() {
    Loop::Step();
    if (!engine::SceneTree::NeedsDrawing() && !_painter.WantsAnotherFrame()) return;
    _painter.Begin(1080, 1920, {});
    engine::SceneTree::Draw(_painter);
    _isDrawn = true;
  }
  // The rasterising of that frame.
  void Paint() {
    if (std::exchange(_isDrawn, false)) _painter.Finish();
  }

 private:
  const std::string _folder = std::filesystem::temp_directory_path() / ("lobby-bench" + std::to_string(getpid()));
  std::optional<Game> _game;
  engine::Painter _painter;
  bool _isDrawn = false;
};

}  // namespace game
