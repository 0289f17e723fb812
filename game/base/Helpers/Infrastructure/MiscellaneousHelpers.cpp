#include "game/base/Helpers/Infrastructure/MiscellaneousHelpers.h"

#include <fmt/format.h>

#include "engine/data/Culture.h"

namespace game {
namespace {

// Puts a comma before every three digits of the whole part.
std::string WithThousands(std::string number) {
  const size_t start = number.starts_with('-') ? 1 : 0;
  const size_t point = std::min(number.find('.'), number.size());
  for (size_t i = point; i > start + 3; i -= 3) number.insert(i - 3, 1, ',');
  return number;
}

}  // namespace

std::string MiscellaneousHelpers::FormatDecimalNumber(float input) {
  return WithThousands(fmt::format("{:.2f}", input));
}
std::string MiscellaneousHelpers::FormatWholeNumber(int input) { return WithThousands(std::to_string(input)); }

std::string MiscellaneousHelpers::InCurrentCulture(const std::string& number) {
  const engine::Culture& culture = engine::Culture::Current();
  std::string result;
  for (const char digit : number)
    result += digit == '.'   ? culture.DecimalSeparator()
              : digit == ',' ? culture.GroupSeparator()
                             : std::string(1, digit);
  return result;
}

std::string MiscellaneousHelpers::FormatDuration(int amount) {
  if (amount < 60) return fmt::format("{} min", amount);
  return fmt::format("{} {}", amount / 60, amount < 120 ? "hour" : "hours");
}

}  // namespace game
