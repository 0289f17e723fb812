/*
 * Declares the handler that answers a denied permission with a new login.
 */
#pragma once

#include "engine/core/Object.h"
#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"

namespace game {

class PermissionDeniedHandler final : public Object, public IPermissionDeniedHandler {
 public:
  explicit PermissionDeniedHandler(IZephraneAuthManager& authManager) : _authManager(authManager) {}
  // True means that a login was requested, not that it has finished. The action may be empty.
  bool PermissionDeniedCheck(std::exception_ptr failure, std::function<void()> action) override;

 private:
  Task<> Reauthenticate(std::function<void()> action);

  IZephraneAuthManager& _authManager;
};

}  // namespace game
