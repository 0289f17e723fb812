#pragma once

#include <string>

namespace game {

class MiscellaneousHelpers {
 public:
  // "1,234.50"
  static std::string FormatDecimalNumber(float input);
  // "1,234,567"
  static std::string FormatWholeNumber(int input);
  // A number that is written like those above, as the player's language writes it.
  static std::string InCurrentCulture(const std::string& number);
  // Minutes as "59 min", "1 hour" or "2 hours".
  static std::string FormatDuration(int amount);
};

}  // namespace game
