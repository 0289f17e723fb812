#pragma once

#include <random>

// What the tools leave to chance. The same seed throws the same numbers.
inline std::mt19937 chance;

// From 0 up to, but not including, `end`; 0 where there is none between.
inline int Below(int end) { return end > 0 ? static_cast<int>(chance() % static_cast<unsigned>(end)) : 0; }
