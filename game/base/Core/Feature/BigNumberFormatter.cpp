#include "game/base/Core/Feature/BigNumberFormatter.h"

#include <fmt/format.h>

#include "game/base/Helpers/Infrastructure/MiscellaneousHelpers.h"

namespace game {
namespace {

constexpr int kLastSuffixPow = 2042;

// "K", "M", "B", "T", then "aa" to "zz", each for three powers.
std::string SuffixOf(int pow) {
  if (pow < 4) return "";
  if (pow < 15) return std::string(1, "KMBT"[pow / 3 - 1]);
  const int index = (pow - 15) / 3;
  return {static_cast<char>('a' + index / 26), static_cast<char>('a' + index % 26)};
}

std::string FormatRounded(const BigNumber& bigNumber, double (*round)(double)) {
  const double scale = std::pow(10.0, std::min(bigNumber.powOfTen, 200));
  return BigNumberFormatter().Format({round(bigNumber.number * scale) / scale, bigNumber.powOfTen});
}

}  // namespace

std::string BigNumberFormatter::Format(const BigNumber& bigNumber) const {
  const int pow = bigNumber.powOfTen;
  if (pow > kLastSuffixPow) return bigNumber.ToString();
  if (pow > 3) {
    const std::string number = fmt::format("{:.2f}", bigNumber.number * std::pow(10.0, pow % 3));
    return MiscellaneousHelpers::InCurrentCulture(number) + SuffixOf(pow);
  }
  const double value = std::round(bigNumber.number * std::pow(10.0, pow));
  if (pow < 3) return fmt::format("{:.0f}", value);
  return MiscellaneousHelpers::InCurrentCulture(MiscellaneousHelpers::FormatWholeNumber(static_cast<int>(value)));
}

std::string BigNumberFormatter::FormatToLower(const BigNumber& bigNumber) const {
  return FormatRounded(bigNumber, std::floor);
}
std::string BigNumberFormatter::FormatToBigger(const BigNumber& bigNumber) const {
  return FormatRounded(bigNumber, std::ceil);
}

}  // namespace game
