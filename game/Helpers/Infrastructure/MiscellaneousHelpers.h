#pragma once

#include <string>

namespace game {

class MiscellaneousHelpers {
 public:
  // "1,234.50"
  static std::string FormatDecimalNumber(float input);
  // "1,234,567"
  static std::string FormatWholeNumber(int input);
  // Minutes as "59 min", "1 hour" or "2 hours".
  static std::string FormatDuration(int amount);
};

}  // namespace game
