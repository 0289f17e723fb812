#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Container.h"
#include "game/base/AudioModule/Feature/AudioResources.h"
#include "game/base/AudioModule/Infrastructure/IAudioManager.h"
#include "game/base/AudioModule/Infrastructure/IAudioResourceLoader.h"

namespace game {

// The music alternates between two sources. Sounds take the first source that is free; one more is made when none is.
class AudioManager final : public IAudioManager {
 public:
  AudioManager(engine::Container& container, IAudioResourceLoader& audioResourceLoader)
      : _container(container), _audioResourceLoader(audioResourceLoader) {}

  AudioSourceWrapper PlaySound(const std::string& clipName, SoundOptions options) override;
  AudioSourceWrapper PlaySound(const Clip& clip, SoundOptions options) override;
  void PlayMusic(const std::string& clipName, float volume, float crossfadeDuration) override;
  void PlayMusic(const Clip& clip, float volume, float crossfadeDuration) override;
  void PauseMusic(float crossfadeDuration) override;
  void StopMusic(float crossfadeDuration) override;
  bool TryContinueMusic(float volume, float crossfadeDuration) override;
  void SetMusicVolume(float volume, float crossfadeDuration) override;
  void SetMusicPitch(float progress, bool isGameActive) override;
  bool IsMusicOn() const override { return _isMusicOn; }
  void SetMusicOn(bool isOn) override;
  bool IsSoundSfxOn() const override { return _isSoundOn; }
  void SetSoundSfxOn(bool isOn) override;

 private:
  // A source of music with the one fade that it may be in.
  struct MusicSource {
    Ref<engine::AudioSource> source;
    std::optional<engine::Tween> fade;
    bool isEnding = false;  // the fade leads to silence
  };
  using After = void (engine::AudioSource::*)();

  // Made at the first need.
  AudioResources& Resources();
  engine::AudioSource& AddSoundSource();
  MusicSource& CurrentMusic() { return _music[_currentMusic]; }
  // Ends the fade before, and begins another from the present volume, or from silence.
  static void FadeTo(MusicSource& music, float volume, float seconds, bool fromSilence = false);
  static void FadeOut(MusicSource& music, float seconds, After after);

  engine::Container& _container;
  IAudioResourceLoader& _audioResourceLoader;
  Ref<AudioResources> _audioResources;
  std::vector<Ref<engine::AudioSource>> _audioSources;
  MusicSource _music[2];
  int _currentMusic = 0;
  bool _isSoundOn = false;
  bool _isMusicOn = false;
};

}  // namespace game
