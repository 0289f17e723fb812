#pragma once

#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/player/UserProfile/Infrastructure/IUserIdProvider.h"

namespace game {

// Stands apart from the profile, whose files need it for their passwords.
class UserIdProvider final : public IUserIdProvider {
 public:
  explicit UserIdProvider(IZephraneAuthManager& authManager) : _authManager(authManager) {}
  std::string UserId() const override { return _authManager.UserId(); }

 private:
  IZephraneAuthManager& _authManager;
};

}  // namespace game
