#pragma once

namespace game {

// Where the game is.
enum class GameState { InitialLoading = 0, Lobby = 1, Loading = 2, Gameplay = 3, Completed = 4 };

// Which kind of play runs.
enum class GameMode { None = 0, Standard = 1, Multiplayer = 2 };

}  // namespace game
