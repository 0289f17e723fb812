/*
 * Turns a status code into its name by using the number as an index.
 */
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"

#include <array>

namespace game {

std::string ToString(StatusCode code) {
  // Must keep the order of StatusCode without gaps: 7 gives "PermissionDenied", while 17 is past
  // the end and gives "17".
  static constexpr std::array kNames = {
      "OK",       "Cancelled",      "Unknown",          "InvalidArgument",   "DeadlineExceeded",
      "NotFound", "AlreadyExists",  "PermissionDenied", "ResourceExhausted", "FailedPrecondition",
      "Aborted",  "OutOfRange",     "Unimplemented",    "Internal",          "Unavailable",
      "DataLoss", "Unauthenticated"};
  const size_t number = static_cast<size_t>(code);
  return number < kNames.size() ? kNames[number] : std::to_string(number);
}

}  // namespace game
