#pragma once

#include "engine/net/Http.h"

namespace engine {

// Answers as a test tells it to: by a function, which may throw HttpException, after so many seconds of game time.
class ScriptedTransport final : public IHttpTransport {
 public:
  using Script = std::function<HttpAnswer(const HttpRequest&)>;
  explicit ScriptedTransport(Script script) : script(std::move(script)) {}
  Task<HttpAnswer> Send(HttpRequest request, CancellationToken token) override;

  Script script;
  double seconds = 0;
  std::vector<HttpRequest> requests;  // all so far
};

}  // namespace engine
