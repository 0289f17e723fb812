#pragma once

#include "engine/audio/AudioSource.h"

namespace game {

// The object that all of the game's sound comes from: two sources for music, and those that the audio manager adds.
class AudioResources final : public Component {
 public:
  void Bind(Fields& fields) override;

  Ref<engine::MixerGroup> musicMixerGroup;
  Ref<engine::AudioSource> musicAudioSource1;
  Ref<engine::AudioSource> musicAudioSource2;

  static inline const ComponentClass<AudioResources> registered;
};

}  // namespace game
