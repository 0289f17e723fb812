#pragma once

#include "engine/bundles/Handle.h"

namespace game {

// Lets a download's progress through each time that it has grown by more than a tenth.
class ProgressThinner {
 public:
  bool IsWorthTelling(float progress) {
    if (progress <= _last * 1.1f) return false;
    _last = progress;
    return true;
  }

  static float Of(const engine::AnyHandle& handle) {
    return handle.BytesTotal() > 0 ? static_cast<float>(handle.BytesDone()) / static_cast<float>(handle.BytesTotal())
                                   : 0;
  }
  // As a number of per cent for the log.
  static double Percent(float progress) { return std::nearbyint(progress * 100.0); }

 private:
  float _last = 0;
};

}  // namespace game
