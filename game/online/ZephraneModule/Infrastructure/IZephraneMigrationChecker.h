#pragma once

namespace game {

// Tells from the login bundle whether the player has moved here from an earlier backend.
class IZephraneMigrationChecker {
 public:
  virtual ~IZephraneMigrationChecker() = default;
  virtual bool IsUserMigrated() const = 0;
  virtual bool IsUserServerIDMigrated() const = 0;
  virtual bool IsForceUseZephrane() const = 0;
};

}  // namespace game
