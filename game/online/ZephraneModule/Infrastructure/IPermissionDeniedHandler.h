#pragma once

#include <exception>
#include <functional>

namespace game {

// Logs in again when the backend has refused a call because the session is over.
class IPermissionDeniedHandler {
 public:
  virtual ~IPermissionDeniedHandler() = default;
  // Where the failure is such a refusal, runs the action once after the new login. The action must not come back here
  // with the same call: one that is refused again would log in without end. False where it is another failure.
  virtual bool PermissionDeniedCheck(std::exception_ptr failure, std::function<void()> action) = 0;
};

}  // namespace game
