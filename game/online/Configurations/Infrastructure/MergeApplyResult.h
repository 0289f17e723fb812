#pragma once

namespace game {

// The longest run of positions that a batch has filled.
struct MergeApplyResult {
  bool success = false;
  int startIndex = 0;
  int count = 0;

  bool operator==(const MergeApplyResult&) const = default;
};

}  // namespace game
