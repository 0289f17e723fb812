#pragma once

#include <string>

#include "engine/audio/AudioClip.h"
#include "engine/templates/Asset.h"

namespace engine {

// A silent WAV file.
inline std::string Wave(double seconds) {
  const auto bytes = [](uint32_t value, int count) {
    std::string text;
    for (int i = 0; i < count; ++i) text += static_cast<char>(value >> (8 * i));
    return text;
  };
  constexpr uint32_t rate = 8000;
  const std::string samples(static_cast<size_t>(seconds * rate), '\x80');
  const std::string format =
      "fmt " + bytes(16, 4) + bytes(1, 2) + bytes(1, 2) + bytes(rate, 4) + bytes(rate, 4) + bytes(1, 2) + bytes(8, 2);
  const std::string data = "data" + bytes(samples.size(), 4) + samples;
  return "RIFF" + bytes(4 + format.size() + data.size(), 4) + "WAVE" + format + data;
}

inline Asset<AudioClip> SilentClip(double seconds, const std::string& name = "clip") {
  return {name, AudioClip::FromBytes(name, Wave(seconds))};
}

}  // namespace engine
