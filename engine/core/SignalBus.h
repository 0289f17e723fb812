#pragma once

#include "engine/core/Container.h"
#include "engine/core/Event.h"

namespace engine {

// Carries signals, told apart by their class, from whoever fires them to all who subscribed, inside the call.
class SignalBus {
 public:
  // A signal must be declared before anything else is done with it.
  template <class Signal>
  void Declare() {
    _events.try_emplace(typeid(Signal), std::make_shared<Event<const Signal&>>());
  }
  // A subscriber's failure reaches the sender, who may be waiting for an answer.
  template <class Signal>
  void Fire(const Signal& signal = {}) const {
    EventOf<Signal>().RaiseOrThrow(signal);
  }
  template <class Signal>
  Subscription Subscribe(std::function<void(const Signal&)> handler) const {
    return EventOf<Signal>().Subscribe(std::move(handler));
  }

 private:
  template <class Signal>
  Event<const Signal&>& EventOf() const {
    const auto found = _events.find(typeid(Signal));
    if (found == _events.end()) throw std::logic_error("Undeclared signal " + detail::NameOf(typeid(Signal)));
    return *std::static_pointer_cast<Event<const Signal&>>(found->second);
  }
  std::unordered_map<std::type_index, std::shared_ptr<void>> _events;
};

}  // namespace engine
