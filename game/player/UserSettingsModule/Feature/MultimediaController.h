#pragma once

#include "game/base/AudioModule/Infrastructure/IAudioManager.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/Haptics/Infrastructure/IHapticFeedback.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteAudioManager.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class MultimediaController final : public IMultimediaController {
 public:
  MultimediaController(IAudioManager& audioManager, IRemoteAudioManager& remoteAudioManager,
                       IUserProfileSettings& userProfileSettings, IHapticFeedback& hapticFeedback,
                       const std::vector<IMusicContextRemoteGroupProvider*>& remoteGroupProviders);

  void PlayMusic(MusicContext musicContext, float volume, float crossfadeDuration) override;
  void StopMusic(MusicContext musicContext, float crossfadeDuration) override;
  void LowerVolume(float targetVolume, float crossfadeDuration) override;
  void RestoreVolume(float volume, float crossfadeDuration) override;
  AudioSourceWrapper PlaySound(const std::string& clipName, float volume) override;
  AudioSourceWrapper PlayRemoteSound(const std::string& groupName, const std::string& clipName, float volume) override;
  void PlayHapticFeedback(VibrationPattern vibrationPattern) override;

 private:
  // Silence where the player has switched the music off.
  float Audible(float volume) const { return _userProfileSettings.IsMusicOn() ? volume : 0; }

  IAudioManager& _audioManager;
  IRemoteAudioManager& _remoteAudioManager;
  IUserProfileSettings& _userProfileSettings;
  IHapticFeedback& _hapticFeedback;
  std::map<MusicContext, IMusicContextRemoteGroupProvider*> _remoteGroupProviders;
  MusicContext _currentMusicContext = MusicContext::None;
};

}  // namespace game
