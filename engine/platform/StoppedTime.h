#pragma once

#include "engine/core/Time.h"

namespace engine {

// While one lives, game time stands still, as it does behind whatever a phone lays over the game.
class StoppedTime {
 public:
  StoppedTime() {
    if (_count++ == 0) _scale = Time::Scale();
    Time::SetScale(0);
  }
  StoppedTime(const StoppedTime&) = delete;
  ~StoppedTime() {
    if (--_count == 0) Time::SetScale(_scale);
  }

 private:
  static inline int _count = 0;
  static inline float _scale = 1;
};

}  // namespace engine
