#pragma once

#include <variant>

#include "engine/core/Waiter.h"

namespace engine {

// A result that somebody will deliver: whoever waits for it goes on inside the call that completes it. The first
// completion counts; later ones answer false. Copies share one result.
template <class T = void>
class CompletionSource {
  using Value = std::conditional_t<std::is_void_v<T>, std::monostate, T>;

 public:
  bool SetResult(Value value = {}) requires(std::is_void_v<T>) { return Complete(std::move(value), nullptr); }
  bool SetResult(Value value) requires(!std::is_void_v<T>) { return Complete(std::move(value), nullptr); }
  bool SetFailure(std::exception_ptr failure) { return Complete(std::nullopt, std::move(failure)); }
  bool SetCancelled() { return SetFailure(std::make_exception_ptr(OperationCanceledException())); }
  bool IsCompleted() const { return _state->completed; }

  // Ends with the result, at once where it is there already.
  Task<T> Wait(CancellationToken token = {}) const { return WaitFor(_state, std::move(token)); }

 private:
  struct State {
    bool completed = false;
    std::optional<Value> value;
    std::exception_ptr failure;
    std::vector<detail::Waiter*> waiters;
  };

  // Waits in the state's list, to be resumed in order, and in the common one, for the shutdown.
  struct Awaiter : detail::Waiter {
    Awaiter(State& state, CancellationToken token) : _state(state), _token(std::move(token)) {}
    ~Awaiter() { std::erase(_state.waiters, this); }

    bool await_ready() {
      if (_state.completed) return true;
      return _cancelled = _token.stop_requested();
    }
    template <class Promise>
    void await_suspend(std::coroutine_handle<Promise> coroutine) {
      _state.waiters.push_back(this);
      Suspend(coroutine, detail::PendingResults());
      if (_token.stop_possible()) _callback.emplace(_token, [this] { CancelFromToken(); });
    }

   private:
    void CancelFromToken() {
      if (!IsAlone()) Cancel();  // else it is going on already
    }
    State& _state;
    CancellationToken _token;
    std::optional<std::stop_callback<std::function<void()>>> _callback;
  };

  static Task<T> WaitFor(std::shared_ptr<State> state, CancellationToken token) {
    Awaiter awaiter(*state, std::move(token));
    co_await awaiter;
    if (state->failure) std::rethrow_exception(state->failure);
    if constexpr (std::is_copy_constructible_v<Value>) {
      if constexpr (!std::is_void_v<T>) co_return *state->value;
    } else {
      co_return std::move(*state->value);
    }
  }

  bool Complete(std::optional<Value> value, std::exception_ptr failure) {
    const std::shared_ptr<State> state = _state;
    if (state->completed) return false;
    state->completed = true;
    state->value = std::move(value);
    state->failure = std::move(failure);
    while (!state->waiters.empty()) {
      detail::Waiter* const first = state->waiters.front();
      state->waiters.erase(state->waiters.begin());
      first->Resume();
    }
    return true;
  }

  std::shared_ptr<State> _state = std::make_shared<State>();
};

}  // namespace engine
