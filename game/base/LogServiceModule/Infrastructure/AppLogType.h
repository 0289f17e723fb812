#pragma once

namespace game {

// The level of a line in the log.
enum class AppLogType { Error = 1, Info = 2, Warning = 3, Exception = 4 };

}  // namespace game
