#include "game/base/Core/Infrastructure/BigNumber.h"

#include <fmt/format.h>

namespace game {

BigNumber BigNumber::Normalized() const {
  BigNumber result = *this;
  while (result.number / 10 >= 1 && std::isfinite(result.number)) {
    result.number /= 10;
    ++result.powOfTen;
  }
  while (result.number < 1 && result.powOfTen > 0) {
    result.number *= 10;
    --result.powOfTen;
  }
  return result;
}

double BigNumber::At(int largerPow) const { return number * std::pow(10.0, powOfTen - largerPow); }

BigNumber BigNumber::operator+(const BigNumber& other) const {
  const int pow = std::max(powOfTen, other.powOfTen);
  return BigNumber(At(pow) + other.At(pow), pow).Normalized();
}

BigNumber BigNumber::operator-(const BigNumber& other) const {
  return *this + BigNumber(-other.number, other.powOfTen);
}

BigNumber BigNumber::operator*(const BigNumber& other) const {
  return BigNumber(number * other.number, powOfTen + other.powOfTen).Normalized();
}

BigNumber BigNumber::operator/(const BigNumber& other) const {
  const BigNumber quotient = FromMantissa(number / other.number, powOfTen - other.powOfTen);
  return quotient.powOfTen < 0 ? BigNumber(quotient.At(0), 0) : quotient.Normalized();
}

BigNumber BigNumber::Pow(int pow) const {
  BigNumber result = *this;
  for (int i = 1; i < pow; ++i) result = result * *this;
  return result;
}

bool BigNumber::operator<(const BigNumber& other) const {
  const BigNumber a = Normalized(), b = other.Normalized();
  return a.powOfTen == b.powOfTen ? a.number < b.number : a.powOfTen < b.powOfTen;
}

std::string BigNumber::ToString() const { return fmt::format("{}*10^{}", number, powOfTen); }

}  // namespace game
