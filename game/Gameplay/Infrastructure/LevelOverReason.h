#pragma once

#include <string>

namespace game {

// What the player chose after losing, and why a level ended, as analytics tells it.
enum class FailPopupActionResult { Exit, Restart, Revive };
enum class LevelOverReason { RestartPause, RestartRevive, Win };

std::string ToAnalyticsValue(FailPopupActionResult result);
std::string ToAnalyticsValue(LevelOverReason reason);

// The user property that counts the uses of a booster.
inline std::string FormatTotalBoostersUsed(const std::string& boosterName) { return "total " + boosterName + " used"; }

}  // namespace game
