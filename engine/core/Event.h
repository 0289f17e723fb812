#pragma once

#include <algorithm>
#include <exception>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace engine {

namespace detail {

// Writes the failure to the log and raises OnUnobserved, unless it is a cancellation.
void ReportUnobserved(const std::exception_ptr& failure) noexcept;

// Calls a function whose failure concerns nobody around it: it is reported, and the caller goes on.
template <class Function>
void CallGuarded(const Function& function) noexcept {
  try {
    function();
  } catch (...) {
    ReportUnobserved(std::current_exception());
  }
}

}  // namespace detail

// Keeps a handler subscribed: it unsubscribes when it dies, or at Unsubscribe.
class [[nodiscard]] Subscription {
 public:
  Subscription() = default;
  explicit Subscription(std::shared_ptr<bool> active) : _active(std::move(active)) {}
  Subscription(Subscription&&) noexcept = default;
  Subscription& operator=(Subscription&& other) noexcept {
    if (this != &other) {
      Unsubscribe();
      _active = std::move(other._active);
    }
    return *this;
  }
  ~Subscription() { Unsubscribe(); }

  void Unsubscribe() {
    if (_active) *_active = false;
    _active.reset();
  }

  // Leaves the handler subscribed for as long as the event lives.
  void Release() { _active.reset(); }

  explicit operator bool() const { return _active && *_active; }

 private:
  std::shared_ptr<bool> _active;
};

// Something that others can listen to. Handlers run in the order of their subscription; one added while the event is
// being raised waits for the next time, a removed one is not called any more.
template <class... Args>
class Event {
 public:
  Event() = default;
  Event(const Event&) = delete;
  Event& operator=(const Event&) = delete;

  Subscription Subscribe(std::function<void(Args...)> handler) {
    std::erase_if(_handlers, [](const auto& entry) { return !*entry->active; });
    auto entry = std::make_shared<Entry>(Entry{std::make_shared<bool>(true), std::move(handler)});
    _handlers.push_back(entry);
    return Subscription(entry->active);
  }

  // A handler that fails is reported, and harms neither the others nor whoever raises the event.
  void Raise(Args... args) const {
    CallEach([&](const auto& handler) { detail::CallGuarded([&] { handler(args...); }); });
  }

  // For those who must know of it: the first failure ends the round and reaches the caller.
  void RaiseOrThrow(Args... args) const {
    CallEach([&](const auto& handler) { handler(args...); });
  }

  bool HasSubscribers() const {
    return std::any_of(_handlers.begin(), _handlers.end(), [](const auto& entry) { return *entry->active; });
  }

  // Unsubscribes everybody.
  void Clear() {
    for (const auto& entry : _handlers) *entry->active = false;
    _handlers.clear();
  }

 private:
  struct Entry {
    std::shared_ptr<bool> active;
    std::function<void(Args...)> handler;
  };

  template <class Call>
  void CallEach(const Call& call) const {
    const std::vector<std::shared_ptr<Entry>> round = _handlers;  // outlives even the event itself
    for (const auto& entry : round)
      if (*entry->active) call(entry->handler);
  }

  std::vector<std::shared_ptr<Entry>> _handlers;
};

}  // namespace engine
