#pragma once

#include <google/protobuf/any.pb.h>

#include <exception>
#include <optional>
#include <vector>

#include "google/rpc/error_details.pb.h"

namespace game {

// Reads, and logs, why the backend refused a call.
class RpcExceptionHandler {
 public:
  using Details = std::vector<google::protobuf::Any>;

  // Nothing where the failure did not come from the backend, or came without details.
  static std::optional<Details> PrintRpcExceptionDetails(const std::exception_ptr& failure, bool printException);
  static std::optional<std::vector<google::rpc::ErrorInfo>> GetErrorInfo(const std::exception_ptr& failure,
                                                                         bool printException);

  static void PrintAnyDetails(const google::protobuf::Any& any);
  // The text of the detail that was read last.
  static const std::string& CurrentRpcDetailMessage();

  // Throws std::invalid_argument where the message is of no known kind, or broken.
  static std::unique_ptr<google::protobuf::Message> UnpackAnyManually(const google::protobuf::Any& any);
  // A prototype of the message; nothing for an unknown address.
  static const google::protobuf::Message* GetTypeFromTypeUrl(const std::string& typeUrl);
};

}  // namespace game
