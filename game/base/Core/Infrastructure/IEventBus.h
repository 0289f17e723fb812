#pragma once

#include "engine/core/CompletionSource.h"
#include "engine/core/SignalBus.h"

namespace game {

// Base of signals that want an answer: a subscriber raises the callback with it.
template <class TResponse>
struct EventBusRequest {
  using Response = TResponse;
  Event<TResponse> Callback;
};

// The answer to requests that only want to know that something is done.
struct DummyResponse {};

// Carries signals between parts that don't know each other. Subscribers run inside Fire; a signal's class must be
// declared on the engine's signal bus.
class IEventBus {
 public:
  virtual ~IEventBus() = default;

  template <class Signal>
  void Fire(const Signal& signal = {}) {
    Signals().Fire(signal);
  }
  template <class Signal>
  Subscription Subscribe(std::function<void(const Signal&)> callback) {
    return Signals().Subscribe<Signal>(std::move(callback));
  }
  template <class Signal>
  Subscription Subscribe(std::function<void()> callback) {
    return Signals().Subscribe<Signal>([callback = std::move(callback)](const Signal&) { callback(); });
  }

  // Fires a request, which must live until the answer, and ends with the first answer.
  template <class Request>
  Task<typename Request::Response> FireAsync(Request& request) {
    using Response = typename Request::Response;
    engine::CompletionSource<Response> answer;
    const auto subscription = std::make_shared<Subscription>();
    *subscription = request.Callback.Subscribe([answer, subscription](Response response) mutable {
      subscription->Unsubscribe();
      answer.SetResult(std::move(response));
    });
    Fire(request);
    return answer.Wait();
  }

 protected:
  virtual engine::SignalBus& Signals() = 0;
};

}  // namespace game
