#pragma once

#include <string>

namespace game {

// What the player chose after losing, and why a level ended, as analytics tells it.
enum class FailPopupActionResult { Exit, Restart, Revive };
enum class LevelOverReason { RestartPause, RestartRevive, Win };

std::string ToAnalyticsValue(FailPopupActionResult result);
std::string ToAnalyticsValue(LevelOverReason reason);

}  // namespace game
