#pragma once

#include <google/protobuf/service.h>

#include <stdexcept>
#include <string>

#include "phrasewalk/backend/records.pb.h"

namespace backend {

// The status codes of gRPC that the backend answers with.
enum class StatusCode {
  Ok = 0,
  InvalidArgument = 3,
  NotFound = 5,
  PermissionDenied = 7,
  FailedPrecondition = 9,
  Unimplemented = 12,
  Internal = 13,
};

// Thrown by a service to refuse a call. The reason is the full name of an error reason, where there is one.
class Refusal : public std::runtime_error {
 public:
  Refusal(StatusCode code, const std::string& message, std::string reason = {})
      : std::runtime_error(message), code(code), reason(std::move(reason)) {}

  StatusCode code;
  std::string reason;
};

// What a service knows of the call that it answers.
class Call final : public google::protobuf::RpcController {
 public:
  // The player who calls; a call without one is refused before it reaches the service.
  phrasewalk::backend::UserRecord& User() const { return *user; }

  void Reset() override {}
  bool Failed() const override { return false; }
  std::string ErrorText() const override { return {}; }
  void StartCancel() override {}
  // Generated code says so of methods that a service leaves out.
  void SetFailed(const std::string& reason) override { throw Refusal(StatusCode::Unimplemented, reason); }
  bool IsCanceled() const override { return false; }
  void NotifyOnCancel(google::protobuf::Closure*) override {}

  phrasewalk::backend::UserRecord* user = nullptr;
  bool changesUser = false;  // set by the service: the player's record is written before the answer goes out
};

// Services are called through this: it hands them a Call and their own message types.
inline Call& AsCall(google::protobuf::RpcController* controller) { return static_cast<Call&>(*controller); }

}  // namespace backend
