#pragma once

#include "game/base/AudioModule/Infrastructure/AudioSourceWrapper.h"
#include "game/base/GameCommon/Infrastructure/MusicContext.h"
#include "game/base/Haptics/Infrastructure/VibrationPattern.h"

namespace game {

// Plays the music, sounds and vibrations of all screens, as far as the player's settings allow.
class IMultimediaController {
 public:
  virtual ~IMultimediaController() = default;
  // Goes over to the music of a context; does nothing when that is playing already.
  virtual void PlayMusic(MusicContext musicContext, float volume = 0.75f, float crossfadeDuration = 1) = 0;
  // Does nothing when another context has taken over.
  virtual void StopMusic(MusicContext musicContext, float crossfadeDuration = 0.5f) = 0;
  virtual void LowerVolume(float targetVolume = 0.15f, float crossfadeDuration = 0.5f) = 0;
  virtual void RestoreVolume(float volume = 0.75f, float crossfadeDuration = 1) = 0;
  // Sounds are named by AudioSoundParams; those of an asset group by the names in that group.
  virtual AudioSourceWrapper PlaySound(const std::string& clipName, float volume = 1) = 0;
  virtual AudioSourceWrapper PlayRemoteSound(const std::string& groupName, const std::string& clipName,
                                             float volume = 1) = 0;
  virtual void PlayHapticFeedback(VibrationPattern vibrationPattern) = 0;
  void Play(const std::string& sound, VibrationPattern vibration) {
    PlaySound(sound);
    PlayHapticFeedback(vibration);
  }
};

}  // namespace game
