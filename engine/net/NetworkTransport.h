#pragma once

#include "engine/net/Http.h"

namespace engine {

// Sends requests over the network, all of them on one thread of its own. Only "http" and "https" are followed, and gzip
// is undone.
class NetworkTransport final : public IHttpTransport {
 public:
  // Trusts servers with these certificates (PEM) besides those that the device trusts.
  explicit NetworkTransport(std::string certificates = "");
  ~NetworkTransport() override;

  Task<HttpAnswer> Send(HttpRequest request, CancellationToken token) override;

 private:
  class Worker;
  const std::unique_ptr<Worker> _worker;
};

}  // namespace engine
