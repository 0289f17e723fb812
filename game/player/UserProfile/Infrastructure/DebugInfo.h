#pragma once

namespace game {

// Set on the backend for those who test the game.
struct DebugInfo {
  bool isTestUser = false;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("isTestUser", isTestUser);
  }
};

}  // namespace game
