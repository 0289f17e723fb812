#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace game {

// The mechanics of a level, as a set of bits. A level without any has the bit `None`.
enum class MechanicType : uint8_t {
  None = 1,
  SingleLocker = 2,
  DoubleLocker = 4,
  Pictures = 8,
  CornerPaper = 16,
  Countdown = 32,
  Scratch = 64
};

constexpr MechanicType operator|(MechanicType a, MechanicType b) {
  return static_cast<MechanicType>(static_cast<uint8_t>(a) | static_cast<uint8_t>(b));
}
constexpr bool Has(MechanicType mechanics, MechanicType mechanic) {
  return (static_cast<uint8_t>(mechanics) & static_cast<uint8_t>(mechanic)) == static_cast<uint8_t>(mechanic);
}

// The set that the names make; unknown names are skipped.
MechanicType ToMechanicType(const std::vector<std::string>& names);
// The names of the set, joined with ","; empty where there are none.
std::string ToMechanicString(MechanicType mechanics);
// The first of the set, or `None`.
MechanicType GetFirstMechanicType(MechanicType mechanics);

}  // namespace game
