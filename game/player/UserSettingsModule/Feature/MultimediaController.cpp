#include "game/player/UserSettingsModule/Feature/MultimediaController.h"

#include "game/base/GameCommon/Infrastructure/AudioMusicParams.h"

namespace game {
namespace {

// By context.
constexpr const char* kMusicKeys[] = {"",
                                      AudioMusicParams::MainMenu,
                                      AudioMusicParams::GamePlayBasic,
                                      AudioMusicParams::GamePlayHard,
                                      AudioMusicParams::GamePlayStar,
                                      AudioMusicParams::GamePlayDailyChallenge,
                                      AudioMusicParams::GamePlayDuel,
                                      AudioMusicParams::RemoteGamePlay,
                                      AudioMusicParams::RemoteStoryEventAlbumPopup,
                                      AudioMusicParams::RemoteGamePlay,
                                      AudioMusicParams::RemoteStoryEventAlbumPopup};

}  // namespace

MultimediaController::MultimediaController(IAudioManager& audioManager, IRemoteAudioManager& remoteAudioManager,
                                           IUserProfileSettings& userProfileSettings, IHapticFeedback& hapticFeedback,
                                           const std::vector<IMusicContextRemoteGroupProvider*>& remoteGroupProviders)
    : _audioManager(audioManager),
      _remoteAudioManager(remoteAudioManager),
      _userProfileSettings(userProfileSettings),
      _hapticFeedback(hapticFeedback) {
  for (IMusicContextRemoteGroupProvider* provider : remoteGroupProviders)
    if (!_remoteGroupProviders.emplace(provider->MusicContext(), provider).second)
      throw std::logic_error("Two remote groups for the music of one context");
}

void MultimediaController::PlayMusic(MusicContext musicContext, float volume, float crossfadeDuration) {
  if (musicContext == _currentMusicContext || musicContext == MusicContext::None) return;
  const std::string key = kMusicKeys[static_cast<size_t>(musicContext)];
  const auto provider = _remoteGroupProviders.find(musicContext);
  if (provider == _remoteGroupProviders.end()) {
    _audioManager.PlayMusic(key, Audible(volume), crossfadeDuration);
  } else {
    const std::string group = provider->second->GetGroupName();
    if (group.empty()) return;
    _remoteAudioManager.PlayMusic(group, key, Audible(volume), crossfadeDuration);
  }
  _currentMusicContext = musicContext;
}

void MultimediaController::StopMusic(MusicContext musicContext, float crossfadeDuration) {
  if (musicContext != _currentMusicContext) return;
  _audioManager.StopMusic(crossfadeDuration);
  _currentMusicContext = MusicContext::None;
}

void MultimediaController::LowerVolume(float targetVolume, float crossfadeDuration) {
  _audioManager.SetMusicVolume(Audible(targetVolume), crossfadeDuration);
}
void MultimediaController::RestoreVolume(float volume, float crossfadeDuration) {
  _audioManager.SetMusicVolume(Audible(volume), crossfadeDuration);
}

AudioSourceWrapper MultimediaController::PlaySound(const std::string& clipName, float volume) {
  return _userProfileSettings.IsSoundsOn() ? _audioManager.PlaySound(clipName, {volume}) : AudioSourceWrapper();
}
AudioSourceWrapper MultimediaController::PlayRemoteSound(const std::string& groupName, const std::string& clipName,
                                                         float volume) {
  return _userProfileSettings.IsSoundsOn() ? _remoteAudioManager.PlaySound(groupName, clipName, volume)
                                           : AudioSourceWrapper();
}

void MultimediaController::PlayHapticFeedback(VibrationPattern vibrationPattern) {
  if (_userProfileSettings.IsVibrationOn()) _hapticFeedback.PlayPreset(vibrationPattern);
}

}  // namespace game
