#pragma once

namespace game {

// A booster's id is that of its item in the inventory.
struct BoosterIds {
  // The hint: a lamp that opens a letter.
  static constexpr const char* OpenLetterBooster = "booster/openLetter";
};

}  // namespace game
