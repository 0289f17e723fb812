#pragma once

#include <string>
#include <vector>

namespace game {

// The tutorials that the player has been through, by their names. Other versions may know others.
struct TutorialData {
  std::vector<std::string> completedTutorials;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("completedTutorials", completedTutorials);
  }
};

}  // namespace game
