#pragma once

namespace game {

// The preference on which the player's account hangs: without it the next login makes a new one.
inline constexpr char kInstallationIdKey[] = "InstallID";

}  // namespace game
