/*
 * Ties the mixer group and the two music sources to the field names by which they are bound.
 */
#include "game/base/AudioModule/Feature/AudioResources.h"

#include "engine/templates/Template.h"

namespace game {

void AudioResources::Bind(Fields& fields) {
  fields("musicMixerGroup", musicMixerGroup);
  fields("musicAudioSource1", musicAudioSource1)("musicAudioSource2", musicAudioSource2);
}

}  // namespace game
