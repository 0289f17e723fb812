/*
 * Keeps the player's settings. Music, vibration and sounds are on until the player turns them off.
 */
#pragma once

#include <string>

namespace game {

struct SettingsData {
  bool isMusicOn = true;
  bool isVibrationOn = true;
  bool isSoundsOn = true;
  std::string language;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("isMusicOn", isMusicOn)("isVibrationOn", isVibrationOn)("isSoundsOn", isSoundsOn)("language", language);
  }
};

}  // namespace game
