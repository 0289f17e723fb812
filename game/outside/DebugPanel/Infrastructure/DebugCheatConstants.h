#pragma once

namespace game {

// The cheats that testers send to what is being played.
struct DebugCheatConstants {
  static constexpr char WinLevelCheatName[] = "WinLevelCheat";
  static constexpr char WinPictureCheatName[] = "WinPictureCheat";
  static constexpr char LoseLevelCheatName[] = "LoseLevelCheat";
  static constexpr char DrawLevelCheatName[] = "DrawLevelCheat";
};

}  // namespace game
