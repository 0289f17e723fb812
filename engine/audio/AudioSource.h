#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/audio/MixerGroup.h"
#include "engine/templates/Asset.h"

namespace engine {

class WaveStream;

// Plays one sound at a time.
class AudioSource final : public Component {
 public:
  const Asset<AudioClip>& Clip() const { return _clip; }
  // Stops what plays.
  void SetClip(Asset<AudioClip> clip);
  // From 0 to 1.
  float Volume() const { return _volume; }
  void SetVolume(float volume);
  bool Loop() const { return _loop; }
  void SetLoop(bool loop) { _loop = loop; }

  // From the start.
  void Play();
  void Stop();
  void Pause();
  // Goes on where it was paused.
  void Resume();
  // Neither paused nor at the end.
  bool IsPlaying() const;

  void Bind(Fields& fields) override;
  void OnCreate() override;
  void OnDisable() override;
  void OnPause(bool paused) override;
  void OnDestroy() override;

 private:
  enum class State { Stopped, Playing, Paused };

  void ShowVolume() const;
  void PlayStream(std::unique_ptr<WaveStream> stream);

  Asset<AudioClip> _clip;
  Ref<MixerGroup> _group;
  Subscription _groupChanged;
  float _volume = 1;
  bool _loop = false;
  State _state = State::Stopped;
  int _channel = -1;       // taken when it is first heard
  float _startedAt = 0;    // in game time, which counts where nothing can be heard
  float _playedUntil = 0;  // how much was over when it was paused

  static inline const ComponentClass<AudioSource> registered;
};

}  // namespace engine
