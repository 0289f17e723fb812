/*
 * Answers the request for permission, and keeps the outcome as the state that GetState falls back
 * on.
 */
#include "engine/platform/PushStandIn.h"

namespace engine {

Task<bool> PushStandIn::AskPermission(bool orSettings) {
  const bool isPermitted = co_await Answer("AskPermission", true, "orSettings", orSettings);
  _state = {isPermitted, false, isPermitted, isPermitted ? "this device" : ""};
  co_return isPermitted;
}

}  // namespace engine
