#pragma once

#include "game/base/Haptics/Infrastructure/VibrationPattern.h"

namespace game {

// Makes the device vibrate, unless it is disabled as a whole.
class IHapticFeedback {
 public:
  virtual ~IHapticFeedback() = default;
  virtual void SetEnabled(bool enabled) = 0;
  virtual void PlayPreset(VibrationPattern vibrationPattern) = 0;
  virtual void PlayEmphasis(float amplitude, float frequency) = 0;
  virtual void PlayTransient(float amplitude, float frequency, float duration) = 0;
};

}  // namespace game
