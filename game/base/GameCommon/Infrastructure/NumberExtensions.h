#pragma once

#include <string>

namespace game {

// Both ends belong to the range.
template <class T>
bool IsInRange(T number, T min, T max) {
  return min <= number && number <= max;
}

// "1.5", "2", "0.13": at most two decimals, as the player's language writes them.
std::string ToImpressionString(float value);

}  // namespace game
