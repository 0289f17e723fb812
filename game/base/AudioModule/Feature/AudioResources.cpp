#include "game/base/AudioModule/Feature/AudioResources.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<AudioResources> registered;

void AudioResources::Bind(engine::Fields& fields) {
  fields("musicMixerGroup", musicMixerGroup);
  fields("musicAudioSource1", musicAudioSource1)("musicAudioSource2", musicAudioSource2);
}

}  // namespace game
