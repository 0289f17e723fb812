/*
 * Keeps when the timer gift was last collected; 0 until it first is.
 */
#pragma once

#include <cstdint>

namespace game {

struct TimerGiftOfferData {
  int64_t lastCollectTime = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("lastCollectTime", lastCollectTime);
  }
};

}  // namespace game
