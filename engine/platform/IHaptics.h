#pragma once

namespace engine {

// Makes the device vibrate, unless it is disabled.
class IHaptics {
 public:
  virtual ~IHaptics() = default;
  virtual void SetEnabled(bool enabled) = 0;
  // 0 selection, 1 success, 2 warning, 3 failure, 4 light, 5 medium, 6 heavy, 7 rigid, 8 soft impact.
  virtual void Preset(int preset) = 0;
  // One pulse.
  virtual void Emphasis(float amplitude, float frequency) = 0;
  virtual void Constant(float amplitude, float frequency, float seconds) = 0;
};

}  // namespace engine
