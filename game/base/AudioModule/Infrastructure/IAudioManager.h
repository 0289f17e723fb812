#pragma once

#include "game/base/AudioModule/Infrastructure/AudioSourceWrapper.h"
#include "game/base/AudioModule/Infrastructure/SoundOptions.h"

namespace game {

// Plays music, one piece at a time with a cross-fade to the next, and any number of sounds. Clips are named by their
// key, or given as they are; a missing one plays nothing. Screens normally use IMultimediaController.
class IAudioManager {
 public:
  using Clip = Asset<engine::AudioClip>;

  virtual ~IAudioManager() = default;
  virtual AudioSourceWrapper PlaySound(const std::string& clipName, SoundOptions options = {}) = 0;
  virtual AudioSourceWrapper PlaySound(const Clip& clip, SoundOptions options = {}) = 0;

  virtual void PlayMusic(const std::string& clipName, float volume = 0.85f, float crossfadeDuration = 1) = 0;
  virtual void PlayMusic(const Clip& clip, float volume = 0.85f, float crossfadeDuration = 1) = 0;
  virtual void PauseMusic(float crossfadeDuration = 1) = 0;
  virtual void StopMusic(float crossfadeDuration = 1) = 0;
  // False where there is no music to go on with.
  virtual bool TryContinueMusic(float volume = 0.85f, float crossfadeDuration = 1) = 0;
  virtual void SetMusicVolume(float volume, float crossfadeDuration = 1) = 0;
  virtual void SetMusicPitch(float progress, bool isGameActive) = 0;

  // Both are off until the player's settings are known.
  virtual bool IsMusicOn() const = 0;
  virtual void SetMusicOn(bool isOn) = 0;
  virtual bool IsSoundSfxOn() const = 0;
  virtual void SetSoundSfxOn(bool isOn) = 0;
};

}  // namespace game
