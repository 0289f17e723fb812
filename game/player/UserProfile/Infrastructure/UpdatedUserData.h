#pragma once

#include <optional>
#include <string>

namespace game {

// The segment that the player is to get.
struct UpdatedUserData {
  std::optional<std::string> newSegmentName;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("newSegmentName", newSegmentName);
  }
};

}  // namespace game
