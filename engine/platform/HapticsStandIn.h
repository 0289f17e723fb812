#pragma once

#include "engine/platform/IHaptics.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Writes down what would be felt.
class HapticsStandIn final : public StandIn, public IHaptics {
 public:
  HapticsStandIn() : StandIn("Haptics") {}

  void SetEnabled(bool enabled) override {
    Record("SetEnabled", "enabled", enabled);
    _enabled = enabled;
  }
  void Preset(int preset) override {
    if (_enabled) Record("Preset", "preset", preset);
  }
  void Emphasis(float amplitude, float frequency) override {
    if (_enabled) Record("Emphasis", "amplitude", amplitude, "frequency", frequency);
  }
  void Constant(float amplitude, float frequency, float seconds) override {
    if (_enabled) Record("Constant", "amplitude", amplitude, "frequency", frequency, "seconds", seconds);
  }

 private:
  bool _enabled = true;
};

}  // namespace engine
