#pragma once

#include <string>
#include <vector>

#include "tools/sounds/Score.h"

namespace sounds {

// Plays a sound into samples from -1 to 1. A loop's last notes fade over its beginning, so that it goes round unheard.
std::vector<float> Play(const Sound& sound, int rate);

// The bytes of a WAV file with one channel.
std::string ToWav(const std::vector<float>& samples, int rate);

}  // namespace sounds
