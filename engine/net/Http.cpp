/*
 * Passes requests to one shared transport, and helps with reading answers and building addresses.
 * Send makes a NetworkTransport at the first request, unless SetTransport has put another in its
 * place before. The shutdown of the loop drops whichever is set.
 */
#include "engine/net/Http.h"

#include <curl/curl.h>

#include "engine/core/Loop.h"
#include "engine/data/Unicode.h"
#include "engine/net/NetworkTransport.h"

namespace engine {
namespace {

std::shared_ptr<IHttpTransport>& Transport() {
  static std::shared_ptr<IHttpTransport> transport = [] {
    // Registered once, when the static is first used. The nested call to Transport() has to run
    // later than this initializer, which must not be entered again.
    Loop::OnShutdown([] { Transport().reset(); });
    return std::shared_ptr<IHttpTransport>();
  }();
  return transport;
}

}  // namespace

std::string HttpAnswer::Header(std::string_view name) const {
  // Where a name is repeated, the first one wins.
  for (const auto& [key, value] : headers)
    if (EqualNames(key, name)) return value;
  return "";
}

Task<HttpAnswer> Http::Send(HttpRequest request, CancellationToken token) {
  if (!Transport()) Transport() = std::make_shared<NetworkTransport>();
  return Transport()->Send(std::move(request), std::move(token));
}

void Http::Require(const HttpAnswer& answer) {
  // A 304 passes, a 404 throws.
  if (answer.status >= 400)
    throw HttpException(HttpError::Protocol, "The server answered with the status " + std::to_string(answer.status));
}

std::string Http::Escape(std::string_view text) {
  if (text.empty()) return "";  // the library takes a length of 0 for "up to the next zero"
  const std::unique_ptr<char, decltype(&curl_free)> escaped(curl_easy_escape(nullptr, text.data(), text.size()),
                                                            curl_free);
  return escaped.get();
}

void Http::SetTransport(std::shared_ptr<IHttpTransport> transport) { Transport() = std::move(transport); }

}  // namespace engine
