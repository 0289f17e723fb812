#pragma once

#include "engine/audio/AudioSource.h"

namespace game {

// The object that all of the game's sound comes from: two sources for music, and those that the audio manager adds.
class AudioResources final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;

  engine::Ref<engine::MixerGroup> musicMixerGroup;
  engine::Ref<engine::AudioSource> musicAudioSource1;
  engine::Ref<engine::AudioSource> musicAudioSource2;

  static inline const engine::ComponentClass<AudioResources> registered;
};

}  // namespace game
