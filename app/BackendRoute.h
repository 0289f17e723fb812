#pragma once

#include "engine/net/NetworkTransport.h"

namespace game {

// Leads to the game's backend, wherever it runs: in the game's settings and code it is called "localhost".
class BackendRoute final : public engine::IHttpTransport {
 public:
  // "host:port", and the certificates to trust there (PEM) besides those that the device trusts.
  BackendRoute(std::string address, std::string certificates)
      : _address(std::move(address)), _network(std::move(certificates)) {}

  Task<engine::HttpAnswer> Send(engine::HttpRequest request, CancellationToken token) override {
    constexpr std::string_view kBackend = "https://localhost";
    const bool isMeant = request.url.starts_with(kBackend) &&
                         (request.url.size() == kBackend.size() || request.url[kBackend.size()] == '/');
    if (isMeant) request.url.replace(0, kBackend.size(), "https://" + _address);
    return _network.Send(std::move(request), std::move(token));
  }

 private:
  const std::string _address;
  engine::NetworkTransport _network;
};

}  // namespace game
