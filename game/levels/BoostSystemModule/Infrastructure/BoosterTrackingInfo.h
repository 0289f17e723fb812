#pragma once

#include <string>

namespace game {

// How often a booster was used.
struct BoosterTrackingInfo {
  std::string id;
  int uses = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("id", id)("uses", uses);
  }
};

}  // namespace game
