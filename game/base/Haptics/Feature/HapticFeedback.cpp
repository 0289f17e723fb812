/*
 * Passes a preset to the engine by its enum number; None does nothing, and a value outside the
 * accepted range is only logged.
 */
#include "game/base/Haptics/Feature/HapticFeedback.h"

#include "engine/data/Log.h"

namespace game {

void HapticFeedback::PlayPreset(VibrationPattern vibrationPattern) {
  if (vibrationPattern == VibrationPattern::None) return;
  if (vibrationPattern >= VibrationPattern::Selection && vibrationPattern <= VibrationPattern::SoftImpact)
    _haptics.Preset(static_cast<int>(vibrationPattern));
  else
    Log::Error("Vibration pattern not found");
}

}  // namespace game
