#pragma once

#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

namespace game {

// How a call to the backend ended.
enum class StatusCode {
  OK = 0,
  Cancelled = 1,
  Unknown = 2,
  InvalidArgument = 3,
  DeadlineExceeded = 4,
  NotFound = 5,
  AlreadyExists = 6,
  PermissionDenied = 7,
  ResourceExhausted = 8,
  FailedPrecondition = 9,
  Aborted = 10,
  OutOfRange = 11,
  Unimplemented = 12,
  Internal = 13,
  Unavailable = 14,
  DataLoss = 15,
  Unauthenticated = 16,
};

// "PermissionDenied" and the like; the number where it has no name.
std::string ToString(StatusCode code);

// A call that the backend refused, or that did not get through. Its message names the status and the detail.
class RpcException : public std::runtime_error {
 public:
  using Trailers = std::vector<std::pair<std::string, std::string>>;  // lower-case names; binary values are decoded

  RpcException(StatusCode statusCode, const std::string& detail, Trailers trailers = {})
      : std::runtime_error(ToString(statusCode) + ": " + detail),
        statusCode(statusCode),
        trailers(std::move(trailers)) {}

  const StatusCode statusCode;
  const Trailers trailers;
};

}  // namespace game
