#pragma once

#include <map>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace engine {

// Sources that are set together. Only its "volume" is heard, in decibels; other parameters are kept.
class MixerGroup final : public Component {
 public:
  void Set(const std::string& parameter, float value);
  // 0 unless set.
  float Get(const std::string& parameter) const;

  // How much of its sources' volume is heard.
  float Loudness() const;
  Event<> Changed;

 private:
  std::map<std::string, float> _parameters;

  static inline const ComponentClass<MixerGroup> registered;
};

}  // namespace engine
