/*
 * Passes requests on to another transport, but delays them, drops them or loses their answers as
 * the network of the moment demands. The network is a reference to its owner's variable, so a
 * change there counts from the next request on.
 */
#pragma once

#include "engine/net/Http.h"
#include "tools/Dice.h"

namespace game {

enum class Network { Fine, Slow, Poor, None };

// The way to the backend, as phones have it.
class Road final : public engine::IHttpTransport {
 public:
  static constexpr const char* kFailure = "no route";

  Road(std::shared_ptr<engine::IHttpTransport> route, const Network& network)
      : _route(std::move(route)), _network(network) {}

  Task<engine::HttpAnswer> Send(engine::HttpRequest request, CancellationToken token) override {
    const bool isPoor = _network == Network::Poor;
    const bool isLost = _network == Network::None || (isPoor && Below(3) > 0);
    // On a poor network a third of the requests succeed, a third never leave, and a third are
    // carried out although the caller sees the same failure.
    const bool isAnswerLost = isLost && isPoor && Below(2);
    co_await engine::Delay(_network == Network::Slow ? Below(60) * 0.1 : 0, token, engine::TimeKind::Real);
    if (isLost && !isAnswerLost) throw engine::HttpException(engine::HttpError::Connection, kFailure);
    engine::HttpAnswer answer = co_await _route->Send(std::move(request), std::move(token));
    if (isAnswerLost) throw engine::HttpException(engine::HttpError::Connection, kFailure);
    co_return answer;
  }

 private:
  const std::shared_ptr<engine::IHttpTransport> _route;
  const Network& _network;
};

}  // namespace game
