#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/Task.h"

namespace engine {

enum class HttpMethod { Get, Head, Post };
using HttpHeaders = std::vector<std::pair<std::string, std::string>>;

struct HttpRequest {
  std::string url;
  HttpMethod method = HttpMethod::Get;
  HttpHeaders headers = {};
  std::string body = {};
  double timeout = 0;      // seconds for all of it; 0 is without limit
  std::string proxy = {};  // "host:port"
};

struct HttpAnswer {
  // A body is unpacked up to this size. What goes on after that would only fill the memory.
  static constexpr size_t kLargestBody = 64 << 20;

  int status = 0;
  HttpHeaders headers = {};
  std::string body = {};

  // The value of a header, whose name may be in any letter case; empty where there is none.
  std::string Header(std::string_view name) const;
};

enum class HttpError { Connection, Timeout, Protocol, DataProcessing };

class HttpException : public std::runtime_error {
 public:
  HttpException(HttpError error, const std::string& message) : std::runtime_error(message), error(error) {}
  const HttpError error;
};

// Carries requests to wherever the answers come from.
class IHttpTransport : public Object {
 public:
  virtual Task<HttpAnswer> Send(HttpRequest request, CancellationToken token) = 0;
};

class Http {
 public:
  // Ends at an Update with the answer, whatever its status, or fails with HttpException.
  static Task<HttpAnswer> Send(HttpRequest request, CancellationToken token = {});
  // Throws HttpException with Protocol where the answer has an error status.
  static void Require(const HttpAnswer& answer);

  // Makes a text part of an address; a blank becomes "%20".
  static std::string Escape(std::string_view text);

  // Until the loop's shutdown requests go this way, and not over the network.
  static void SetTransport(std::shared_ptr<IHttpTransport> transport);
};

}  // namespace engine
