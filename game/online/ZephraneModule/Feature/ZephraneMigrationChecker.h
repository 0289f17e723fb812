#pragma once

#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneMigrationChecker.h"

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
