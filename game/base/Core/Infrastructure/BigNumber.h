#pragma once

#include <cmath>
#include <stdexcept>
#include <string>

namespace game {

// A number of any size: `number` times ten to the power of `powOfTen`. From 1 up, results have one digit before the
// point; smaller and negative ones keep the power 0.
struct BigNumber {
  BigNumber() = default;
  BigNumber(double number, int powOfTen) : number(number), powOfTen(powOfTen) {}

  // An exact power of ten keeps the mantissa 10: 100 is 10*10^1.
  template <class T>
  requires std::is_arithmetic_v<T> BigNumber(T value) {
    using Real = std::conditional_t<std::is_same_v<T, float>, float, double>;
    *this = FromMantissa(static_cast<Real>(value), 0);
  }

  BigNumber operator+(const BigNumber& other) const;
  BigNumber operator-(const BigNumber& other) const;
  BigNumber operator*(const BigNumber& other) const;
  BigNumber operator/(const BigNumber& other) const;
  // Powers below 2 leave the number as it is.
  BigNumber Pow(int pow) const;

  bool operator<(const BigNumber& other) const;
  // Also true of equal numbers.
  bool operator>(const BigNumber& other) const { return !(*this < other); }

  std::string ToString() const;

  double number = 0;
  int powOfTen = 0;

 private:
  // Moves digits into the power for as long as more than 1 is left.
  template <class Real>
  static BigNumber FromMantissa(Real mantissa, int powOfTen) {
    if (!std::isfinite(mantissa)) throw std::invalid_argument("Not a finite number");
    for (; mantissa / 10 > 1; mantissa /= 10) ++powOfTen;
    return {mantissa, powOfTen};
  }
  BigNumber Normalized() const;
  // The mantissa as it would be with a larger power.
  double At(int largerPow) const;
};

}  // namespace game
