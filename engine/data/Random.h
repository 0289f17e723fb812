#pragma once

#include <cstdint>

namespace engine {

// The shared source of chance. Each thread has its own.
class Random {
 public:
  // A whole number from `from` up to, but not including, `below`; `from` where there is none between.
  static int Int(int from, int below);
  // From 0 to 1.
  static float Float();

  // Makes what follows on this thread the same every time.
  static void Seed(uint64_t seed);
};

}  // namespace engine
