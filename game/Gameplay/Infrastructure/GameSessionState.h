#pragma once

namespace game {

enum class GameSessionState { Initialization, WaitingForInput, Processing, LevelCompleted, LevelFailed };

// How the run of a session ended.
enum class GameSessionResult { Failed, Rejected, Completed };

enum class GameSessionType { None, Default, Picture };

// The keyboard's arrows; the value is the direction in the phrase.
enum class ArrowDirection { Left = -1, Right = 1 };

}  // namespace game
