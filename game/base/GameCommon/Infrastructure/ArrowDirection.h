#pragma once

namespace game {

// Where an arrow of the keyboard moves the selection.
enum class ArrowDirection { Left = -1, Right = 1 };

}  // namespace game
