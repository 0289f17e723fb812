#pragma once

#include <string_view>

namespace game {

enum class DifficultyType { Easy, Medium, Hard };

// From "easy", "medium" or "hard", in capitals or not; any other text is refused.
DifficultyType ToDifficultyType(std::string_view text);

}  // namespace game
