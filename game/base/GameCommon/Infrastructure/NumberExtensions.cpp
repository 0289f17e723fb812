#include "game/base/GameCommon/Infrastructure/NumberExtensions.h"

#include <fmt/format.h>

#include "game/base/Helpers/Infrastructure/MiscellaneousHelpers.h"

namespace game {

std::string ToImpressionString(float value) {
  std::string text = fmt::format("{:.2f}", value);
  text.erase(text.find_last_not_of('0') + 1);
  if (text.back() == '.') text.pop_back();
  return text == "-0" ? "0" : MiscellaneousHelpers::InCurrentCulture(text);
}

}  // namespace game
