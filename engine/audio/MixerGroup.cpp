#include "engine/audio/MixerGroup.h"

#include "engine/templates/Template.h"

namespace engine {

void MixerGroup::Set(const std::string& parameter, float value) {
  _parameters[parameter] = value;
  Changed.Raise();
}

float MixerGroup::Get(const std::string& parameter) const {
  const auto found = _parameters.find(parameter);
  return found == _parameters.end() ? 0 : found->second;
}

float MixerGroup::Loudness() const { return std::pow(10.0f, Get("volume") / 20); }

}  // namespace engine
