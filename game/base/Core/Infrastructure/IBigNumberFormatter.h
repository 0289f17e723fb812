#pragma once

#include "game/base/Core/Infrastructure/BigNumber.h"

namespace game {

// Writes big numbers as short texts: "1,234", "12.35K", "1.20M", "3.00aa".
class IBigNumberFormatter {
 public:
  virtual ~IBigNumberFormatter() = default;
  virtual std::string Format(const BigNumber& bigNumber) const = 0;
  // Rounds down, or up, to a whole number first.
  virtual std::string FormatToLower(const BigNumber& bigNumber) const = 0;
  virtual std::string FormatToBigger(const BigNumber& bigNumber) const = 0;
};

}  // namespace game
