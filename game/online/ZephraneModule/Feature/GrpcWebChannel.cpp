#include "game/online/ZephraneModule/Feature/GrpcWebChannel.h"

#include <google/protobuf/descriptor.h>
#include <google/protobuf/message.h>

#include <charconv>

#include "engine/core/Waits.h"
#include "engine/data/Base64.h"
#include "engine/data/Culture.h"
#include "engine/data/Unicode.h"
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"

namespace game {

using engine::HttpAnswer;
using engine::HttpError;
using engine::HttpException;

namespace {

constexpr char kContentType[] = "application/grpc-web+proto";
constexpr size_t kFrameHeaderSize = 5;
constexpr unsigned char kTrailersFlag = 0x80;

constexpr int kMaxAttempts = 5;  // with the first one
constexpr double kInitialBackoff = 1, kMaxBackoff = 5, kBackoffMultiplier = 1.5;

std::string Frame(const std::string& message) {
  std::string frame(1, '\0');
  for (int shift = 24; shift >= 0; shift -= 8) frame += static_cast<char>(message.size() >> shift & 0xFF);
  return frame + message;
}

// Undoes the escapes of a text trailer: "%41" is "A".
std::string Unescape(std::string_view text) {
  std::string plain;
  for (size_t i = 0; i < text.size(); ++i) {
    unsigned char code = 0;
    const char* const digits = text.data() + i + 1;
    if (text[i] == '%' && i + 2 < text.size() && std::from_chars(digits, digits + 2, code, 16).ptr == digits + 2) {
      plain += static_cast<char>(code);
      i += 2;
    } else {
      plain += text[i];
    }
  }
  return plain;
}

RpcException::Trailers ReadTrailers(std::string_view text) {
  RpcException::Trailers trailers;
  while (!text.empty()) {
    const size_t end = text.find("\r\n");
    const std::string_view line = text.substr(0, end);
    text = end == text.npos ? "" : text.substr(end + 2);
    const size_t colon = line.find(':');
    if (colon == line.npos) continue;
    const size_t start = line.find_first_not_of(' ', colon + 1);
    trailers.emplace_back(line.substr(0, colon), start == line.npos ? "" : line.substr(start));
  }
  return trailers;
}

// What the parts of an answer hold: the message, if there is one, and the trailers.
struct Frames {
  explicit Frames(std::string_view body) {
    while (!body.empty()) {
      if (body.size() < kFrameHeaderSize) throw RpcException(StatusCode::Internal, "The answer ends too early");
      size_t length = 0;
      for (size_t i = 1; i < kFrameHeaderSize; ++i) length = length << 8 | static_cast<unsigned char>(body[i]);
      const bool holdsTrailers = static_cast<unsigned char>(body[0]) & kTrailersFlag;
      body.remove_prefix(kFrameHeaderSize);
      if (body.size() < length) throw RpcException(StatusCode::Internal, "The answer ends too early");
      if (holdsTrailers)
        trailers = ReadTrailers(body.substr(0, length));
      else
        message = body.substr(0, length);
      body.remove_prefix(length);
    }
  }
  std::optional<std::string_view> message;
  RpcException::Trailers trailers;
};

std::string Find(const RpcException::Trailers& trailers, std::string_view name) {
  for (const auto& [key, value] : trailers)
    if (engine::EqualNames(key, name)) return value;
  return "";
}

// What an answer without a status of its own means.
StatusCode StatusOfHttp(int status) {
  switch (status) {
    case 400:
      return StatusCode::Internal;
    case 401:
      return StatusCode::Unauthenticated;
    case 403:
      return StatusCode::PermissionDenied;
    case 404:
      return StatusCode::Unimplemented;
    case 429:
    case 502:
    case 503:
    case 504:
      return StatusCode::Unavailable;
    default:
      return StatusCode::Unknown;
  }
}

// Servers write the names of headers in any letter case.
void Normalize(RpcException::Trailers& trailers) {
  for (auto& [key, value] : trailers) {
    key = engine::Culture::Get("").ToLower(key);
    if (!key.ends_with("-bin")) continue;
    try {
      value = engine::Base64::Decode(value);
    } catch (const std::invalid_argument&) {
      value.clear();  // the status counts without its details too
    }
  }
}

void ReadAnswer(const HttpAnswer& http, google::protobuf::Message& answer) {
  if (http.status != 200)
    throw RpcException(StatusOfHttp(http.status),
                       "Bad gRPC response. HTTP status code: " + std::to_string(http.status));
  Frames frames(http.body);
  if (frames.trailers.empty()) frames.trailers = http.headers;  // where there is nothing but a status
  const std::string status = Find(frames.trailers, "grpc-status");
  int code = 0;
  if (std::from_chars(status.data(), status.data() + status.size(), code).ec != std::errc())
    throw RpcException(StatusCode::Internal, "The answer has no status");
  if (code != 0) {
    Normalize(frames.trailers);
    const std::string message = Unescape(Find(frames.trailers, "grpc-message"));
    throw RpcException(static_cast<StatusCode>(code), message, std::move(frames.trailers));
  }
  if (!frames.message || !answer.ParseFromArray(frames.message->data(), static_cast<int>(frames.message->size())))
    throw RpcException(StatusCode::Internal, "The answer is no " + answer.GetTypeName());
}

Task<> Send(engine::HttpRequest request, google::protobuf::Message* answer, CancellationToken token) {
  double backoff = kInitialBackoff;
  for (int attempt = 1;; ++attempt) {
    try {
      const HttpAnswer http = co_await engine::Http::Send(request, token);
      ReadAnswer(http, *answer);
      co_return;
    } catch (const HttpException& exception) {
      if (exception.error == HttpError::DataProcessing) throw RpcException(StatusCode::Internal, exception.what());
      // After a long silence the caller should hear of it.
      if (exception.error == HttpError::Timeout || attempt >= kMaxAttempts)
        throw RpcException(StatusCode::Unavailable, exception.what());
    } catch (const RpcException& exception) {
      if (exception.statusCode != StatusCode::Unavailable || attempt >= kMaxAttempts) throw;
    }
    co_await engine::Delay(backoff, token, engine::TimeKind::Real);
    backoff = std::min(backoff * kBackoffMultiplier, kMaxBackoff);
  }
}

}  // namespace

void GrpcWebChannel::CallMethod(const google::protobuf::MethodDescriptor* method, google::protobuf::RpcController* call,
                                const google::protobuf::Message* request, google::protobuf::Message* answer,
                                google::protobuf::Closure*) {
  engine::HttpRequest http;
  http.url = _address + "/" + method->service()->full_name() + "/" + method->name();
  http.method = engine::HttpMethod::Post;
  http.headers = metadata;
  http.headers.emplace_back("Content-Type", kContentType);
  http.body = Frame(request->SerializeAsString());
  http.proxy = _proxy;
  auto& controller = static_cast<RpcCall&>(*call);
  controller.answer = Send(std::move(http), answer, controller.token);
}

}  // namespace game
