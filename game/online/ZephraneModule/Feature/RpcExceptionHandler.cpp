/*
 * Turns a failed call into log lines and typed error details. The details arrive as a serialized
 * status in the exception's trailers; each is matched by its type URL to one of the known
 * messages, parsed and logged as JSON. GetErrorInfo builds on PrintRpcExceptionDetails, so asking
 * for the errors logs them too. The text of the last printed detail is shared by all callers and
 * replaced by the next one.
 */
#include "game/online/ZephraneModule/Feature/RpcExceptionHandler.h"

#include <google/protobuf/util/json_util.h>

#include "engine/data/Log.h"
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"
#include "google/rpc/status.pb.h"

namespace game {

using google::protobuf::Any;
using google::protobuf::Message;

namespace {

constexpr char kTypeUrlStart[] = "type.googleapis.com/";

// The standard kinds of details.
const std::vector<const Message*>& KnownDetails() {
  using namespace google::rpc;  // NOLINT
  // Default instances belong to protobuf and stay alive, so plain pointers do. They serve as
  // prototypes and are not changed.
  static const std::vector<const Message*> known = {
      &ErrorInfo::default_instance(),   &BadRequest::default_instance(),          &Status::default_instance(),
      &Help::default_instance(),        &PreconditionFailure::default_instance(), &QuotaFailure::default_instance(),
      &RequestInfo::default_instance(), &ResourceInfo::default_instance(),        &RetryInfo::default_instance(),
      &DebugInfo::default_instance(),   &LocalizedMessage::default_instance()};
  return known;
}

std::string& CurrentDetail() {
  static std::string text;
  return text;
}

void Print(const Message& detail) {
  std::string& text = CurrentDetail();
  text.clear();
  // JSON fails for an Any whose type is not linked into the program, for example; the debug text
  // then takes its place, so the log line still says something.
  if (!google::protobuf::util::MessageToJsonString(detail, &text).ok()) text = detail.ShortDebugString();
  Log::Error("[RpcExceptionDetail]: {}", text);
}

std::optional<RpcExceptionHandler::Details> ReadDetails(const RpcException& exception) {
  for (const auto& [key, value] : exception.trailers) {
    if (key != "grpc-status-details-bin") continue;
    google::rpc::Status status;
    // Broken bytes count as no details, while a readable status without any gives an empty list.
    if (!status.ParseFromString(value)) return std::nullopt;
    return RpcExceptionHandler::Details(status.details().begin(), status.details().end());
  }
  return std::nullopt;
}

}  // namespace

std::optional<RpcExceptionHandler::Details> RpcExceptionHandler::PrintRpcExceptionDetails(
    const std::exception_ptr& failure, bool printException) {
  std::optional<Details> details;
  try {
    // Rethrowing is how the type behind an exception_ptr is found. The pointer must not be null,
    // and something that is not a std::exception passes on to the caller.
    std::rethrow_exception(failure);
  } catch (const engine::OperationCanceledException&) {  // is no error
  } catch (const std::exception& exception) {
    if (printException) Log::Error("[Zephrane] Exception: {}", exception.what());
    // Details are read even when the exception itself is not to be printed.
    if (const auto* const rpc = dynamic_cast<const RpcException*>(&exception)) details = ReadDetails(*rpc);
  }
  if (details)
    for (const Any& detail : *details) PrintAnyDetails(detail);
  return details;
}

std::optional<std::vector<google::rpc::ErrorInfo>> RpcExceptionHandler::GetErrorInfo(const std::exception_ptr& failure,
                                                                                     bool printException) {
  const std::optional<Details> details = PrintRpcExceptionDetails(failure, printException);
  // Nothing means that there were no details to read; an empty list means that there were some, or
  // an empty status, but no ErrorInfo among them.
  if (!details) return std::nullopt;
  std::vector<google::rpc::ErrorInfo> infos;
  for (const Any& detail : *details)
    if (google::rpc::ErrorInfo info; detail.UnpackTo(&info)) infos.push_back(std::move(info));
  return infos;
}

void RpcExceptionHandler::PrintAnyDetails(const Any& any) {
  const Message* const prototype = GetTypeFromTypeUrl(any.type_url());
  const std::unique_ptr<Message> detail(prototype ? prototype->New() : nullptr);
  const bool isReadable = detail && detail->ParseFromString(any.value());
  // An unknown or broken detail is printed in its packed form instead of being dropped, unlike in
  // UnpackAnyManually, which throws.
  Print(isReadable ? *detail : static_cast<const Message&>(any));
}

const std::string& RpcExceptionHandler::CurrentRpcDetailMessage() { return CurrentDetail(); }

std::unique_ptr<Message> RpcExceptionHandler::UnpackAnyManually(const Any& any) {
  const Message* const prototype = GetTypeFromTypeUrl(any.type_url());
  if (!prototype) throw std::invalid_argument("Unknown message type URL: " + any.type_url());
  // New() makes an empty message of the prototype's type, which the unique_ptr owns and hands to
  // the caller.
  std::unique_ptr<Message> detail(prototype->New());
  if (!detail->ParseFromString(any.value()))
    throw std::invalid_argument("Error unpacking Any message: not a " + prototype->GetTypeName());
  Print(*detail);
  return detail;
}

const Message* RpcExceptionHandler::GetTypeFromTypeUrl(const std::string& typeUrl) {
  // The whole URL has to match, so a known type under another prefix is not found.
  for (const Message* const known : KnownDetails())
    if (typeUrl == kTypeUrlStart + known->GetTypeName()) return known;
  return nullptr;
}

}  // namespace game
