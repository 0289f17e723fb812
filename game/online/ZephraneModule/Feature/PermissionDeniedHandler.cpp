/*
 * Recognises a denied permission by the text of an exception and then starts or joins a login,
 * after which the caller's action runs.
 */
#include "game/online/ZephraneModule/Feature/PermissionDeniedHandler.h"

#include "game/online/ZephraneModule/Infrastructure/ZephraneConstants.h"

namespace game {
namespace {

bool IsPermissionDenied(const std::exception_ptr& failure) {
  try {
    std::rethrow_exception(failure);
  } catch (const std::exception& exception) {
    const std::string_view message = exception.what();
    // The text decides, not the type, so wrapped failures count too if they keep the message.
    return message.find(ZephraneConstants::RpcErrors::PermissionDenied) != message.npos ||
           message.find(ZephraneConstants::RpcErrors::StatusCode403) != message.npos;
  }
}

}  // namespace

bool PermissionDeniedHandler::PermissionDeniedCheck(std::exception_ptr failure, std::function<void()> action) {
  if (!IsPermissionDenied(failure)) return false;
  // The caller gets its answer without waiting for the login.
  Reauthenticate(std::move(action)).Forget();
  return true;
}

Task<> PermissionDeniedHandler::Reauthenticate(std::function<void()> action) {
  co_await _authManager.WaitUntilAnyAuthCompletedOrStartNew();
  if (action) action();
}

}  // namespace game
