#pragma once

#include <chrono>
#include <optional>

namespace engine {

// The frame's clocks: they stand still while a frame runs.
class Time {
 public:
  // Seconds of game time since the start, stretched by Scale.
  static float Now();
  // How much of them passed with this frame.
  static float Delta();
  // 1 is normal speed; at 0 game delays, animators and tweens stand still.
  static float Scale();
  static void SetScale(float scale);
  // Seconds since the start, whatever the scale.
  static double Real();
  static double RealDelta();
};

using UtcTime = std::chrono::sys_time<std::chrono::microseconds>;
using LocalTime = std::chrono::local_time<std::chrono::microseconds>;

// The device's wall clock.
class Clock {
 public:
  static UtcTime UtcNow();
  static LocalTime LocalNow();
  static LocalTime ToLocal(UtcTime time);
  static UtcTime ToUtc(LocalTime time);

  // From now on the clock shows this time and moves with the frames alone; nothing gives the device's back.
  static void Set(std::optional<UtcTime> time);
};

}  // namespace engine
