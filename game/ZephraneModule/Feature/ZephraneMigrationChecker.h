/*
 * Answers three yes-or-no questions about the player's move to this backend. It keeps only a
 * reference to the login manager, which therefore has to outlive it.
 */
#pragma once

#include "game/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/ZephraneModule/Infrastructure/IZephraneMigrationChecker.h"

namespace game {

class ZephraneMigrationChecker final : public IZephraneMigrationChecker {
 public:
  explicit ZephraneMigrationChecker(IZephraneAuthManager& authManager) : _authManager(authManager) {}
  bool IsUserMigrated() const override;
  bool IsUserServerIDMigrated() const override;
  bool IsForceUseZephrane() const override;

 private:
  IZephraneAuthManager& _authManager;
};

}  // namespace game
