#include "game/player/UserSettingsModule/Feature/UserProfileSettings.h"

#include "engine/device/Device.h"
#include "game/player/UserSettingsModule/Infrastructure/SettingsEventConstants.h"

namespace game {

using Properties = SettingsEventPropertiesConstants;

std::string UserProfileSettings::AppVersion() const { return engine::Device::Info().appVersion; }

template <class T>
void UserProfileSettings::Store(T SettingsData::*field, const T& value) {
  _userProfile.Change<SettingsData>([&](auto& data) { data.*field = value; });
}

void UserProfileSettings::SetSoundsState(bool isOn) {
  Store(&SettingsData::isSoundsOn, isOn);
  _audioManager.SetSoundSfxOn(isOn);
  _analytics.SetUserProperty(Properties::IsSoundOn, isOn);
  SoundsStateChanged.Raise(isOn);
}

void UserProfileSettings::SetVibrationState(bool isOn) {
  Store(&SettingsData::isVibrationOn, isOn);
  _hapticFeedback.SetEnabled(isOn);
  _analytics.SetUserProperty(Properties::IsVibrationOn, isOn);
  VibrationStateChanged.Raise(isOn);
}

void UserProfileSettings::SetMusicState(bool isOn) {
  Store(&SettingsData::isMusicOn, isOn);
  _audioManager.SetMusicOn(isOn);
  _analytics.SetUserProperty(Properties::IsMusicOn, isOn);
  MusicStateChanged.Raise(isOn);
}

void UserProfileSettings::SetLanguageCode(const std::string& languageCode) {
  Store(&SettingsData::language, languageCode);
  _analytics.SetUserProperty(Properties::Locale, languageCode);
  LanguageCodeChanged.Raise(languageCode);
}

}  // namespace game
