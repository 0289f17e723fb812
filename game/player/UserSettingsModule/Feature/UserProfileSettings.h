#pragma once

#include "game/base/AudioModule/Infrastructure/IAudioManager.h"
#include "game/base/Haptics/Infrastructure/IHapticFeedback.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/SettingsData.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

// Reads the settings from the player's records every time.
class UserProfileSettings final : public IUserProfileSettings {
 public:
  UserProfileSettings(IUserProfile& userProfile, IAudioManager& audioManager, IHapticFeedback& hapticFeedback,
                      IAnalytics& analytics)
      : _userProfile(userProfile),
        _audioManager(audioManager),
        _hapticFeedback(hapticFeedback),
        _analytics(analytics) {}

  std::string UserId() const override { return _userProfile.UserId(); }
  bool IsSoundsOn() const override { return Data().isSoundsOn; }
  bool IsMusicOn() const override { return Data().isMusicOn; }
  bool IsVibrationOn() const override { return Data().isVibrationOn; }
  std::string AppVersion() const override;
  std::string LanguageCode() const override { return Data().language; }

  void SetSoundsState(bool isOn) override;
  void SetVibrationState(bool isOn) override;
  void SetMusicState(bool isOn) override;
  void SetLanguageCode(const std::string& languageCode) override;

 private:
  const SettingsData& Data() const { return _userProfile.Get<SettingsData>(); }
  template <class T>
  void Store(T SettingsData::*field, const T& value);

  IUserProfile& _userProfile;
  IAudioManager& _audioManager;
  IHapticFeedback& _hapticFeedback;
  IAnalytics& _analytics;
};

}  // namespace game
