#pragma once

#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

// Settings that are kept nowhere, for tests of what follows them.
struct MemorySettings final : IUserProfileSettings {
  std::string UserId() const override { return ""; }
  bool IsSoundsOn() const override { return isOn; }
  bool IsMusicOn() const override { return isOn; }
  bool IsVibrationOn() const override { return isOn; }
  std::string AppVersion() const override { return ""; }
  std::string LanguageCode() const override { return language; }
  void SetSoundsState(bool) override {}
  void SetVibrationState(bool) override {}
  void SetMusicState(bool) override {}
  void SetLanguageCode(const std::string&) override {}

  bool isOn = true;
  std::string language = "en";
};

}  // namespace game
