#pragma once

#include <string>

#include "engine/core/Event.h"

namespace game {

// The player's settings. A change is stored, takes effect and is announced, even where it sets the same value again.
class IUserProfileSettings {
 public:
  virtual ~IUserProfileSettings() = default;
  Event<bool> SoundsStateChanged;
  Event<bool> MusicStateChanged;
  Event<bool> VibrationStateChanged;
  Event<const std::string&> LanguageCodeChanged;

  virtual std::string UserId() const = 0;
  virtual bool IsSoundsOn() const = 0;
  virtual bool IsMusicOn() const = 0;
  virtual bool IsVibrationOn() const = 0;
  virtual std::string AppVersion() const = 0;
  virtual std::string LanguageCode() const = 0;  // empty until one is chosen

  virtual void SetSoundsState(bool isOn) = 0;
  virtual void SetVibrationState(bool isOn) = 0;
  virtual void SetMusicState(bool isOn) = 0;
  virtual void SetLanguageCode(const std::string& languageCode) = 0;
};

}  // namespace game
