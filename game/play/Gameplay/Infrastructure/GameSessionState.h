#pragma once

namespace game {

enum class GameSessionState { Initialization, WaitingForInput, Processing, LevelCompleted, LevelFailed };

// How the run of a session ended.
enum class GameSessionResult { Failed, Rejected, Completed };

enum class GameSessionType { None, Default, Picture };

}  // namespace game
