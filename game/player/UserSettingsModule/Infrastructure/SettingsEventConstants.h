#pragma once

namespace game {

// How product analytics calls the player's settings, and what the player does with them.
struct SettingsEventConstants {
  static constexpr char SupportPressed[] = "support pressed";
};

struct SettingsEventPropertiesConstants {
  static constexpr char IsMusicOn[] = "is music on";
  static constexpr char IsSoundOn[] = "is sound on";
  static constexpr char IsVibrationOn[] = "is haptic on";
  static constexpr char Locale[] = "locale";
  static constexpr char Placement[] = "placement";
};

}  // namespace game
