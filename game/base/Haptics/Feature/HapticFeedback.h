/*
 * Forwards the game's haptic calls to the engine's haptics. Emphasis, transient and the enabled
 * switch go straight through, while a preset is checked first.
 */
#pragma once

#include "engine/platform/IHaptics.h"
#include "game/base/Haptics/Infrastructure/IHapticFeedback.h"

namespace game {

class HapticFeedback final : public IHapticFeedback {
 public:
  explicit HapticFeedback(engine::IHaptics& haptics) : _haptics(haptics) {}

  void SetEnabled(bool enabled) override { _haptics.SetEnabled(enabled); }
  void PlayPreset(VibrationPattern vibrationPattern) override;
  void PlayEmphasis(float amplitude, float frequency) override { _haptics.Emphasis(amplitude, frequency); }
  void PlayTransient(float amplitude, float frequency, float duration) override {
    _haptics.Constant(amplitude, frequency, duration);
  }

 private:
  // Held by reference, so it must outlive this object.
  engine::IHaptics& _haptics;
};

}  // namespace game
