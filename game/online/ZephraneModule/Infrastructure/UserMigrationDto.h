#pragma once

namespace game {

// What the state "UserMigrationDto" holds.
struct UserMigrationDto {
  bool isUserMigrated = false;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("isUserMigrated", isUserMigrated);
  }
};

}  // namespace game
