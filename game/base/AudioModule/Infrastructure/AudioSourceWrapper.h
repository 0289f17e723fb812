#pragma once

#include "engine/audio/AudioSource.h"

namespace game {

// A sound that was started, or nothing where none was. Its source may serve another sound once it has ended.
class AudioSourceWrapper {
 public:
  AudioSourceWrapper() = default;
  explicit AudioSourceWrapper(Ref<engine::AudioSource> source) : _source(source) {}

  explicit operator bool() const { return static_cast<bool>(_source); }
  Asset<engine::AudioClip> Clip() const { return _source ? _source->Clip() : Asset<engine::AudioClip>(); }
  bool IsPlaying() const { return _source && _source->IsPlaying(); }
  // Stops the source if it still has this clip.
  void Stop(const std::string& clipName) const {
    if (Clip() && Clip()->Name() == clipName) _source->Stop();
  }

 private:
  Ref<engine::AudioSource> _source;
};

}  // namespace game
