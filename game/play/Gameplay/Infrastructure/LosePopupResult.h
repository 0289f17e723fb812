#pragma once

namespace game {

// How the popup of a lost level closed.
enum class LosePopupResult { None, Revive };

}  // namespace game
