#pragma once

#include <string>

namespace game {

// What a notification of the type "updateUserSegment" holds.
struct UserSegmentDto {
  std::string newSegmentName;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("newSegmentName", newSegmentName);
  }
};

}  // namespace game
