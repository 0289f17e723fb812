#pragma once

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// A time as records keep it. Without one it is the first of January 1601.
struct JsonDateTime {
  JsonDateTime() = default;
  explicit JsonDateTime(DateTime utc)
      : value((utc.time_since_epoch() + kFrom1601To1970) / std::chrono::microseconds(1) * 10) {}

  DateTime ToUtc() const { return DateTime(std::chrono::microseconds(value / 10) - kFrom1601To1970); }
  DateTime ToLocal() const { return AsDateTime(engine::Clock::ToLocal(ToUtc())); }

  int64_t value = 0;  // in steps of 100 ns since 1601 UTC

  template <class Fields>
  void Describe(Fields& fields) {
    fields("value", value);
  }

 private:
  static constexpr std::chrono::days kFrom1601To1970{134774};
};

}  // namespace game
