#pragma once

#include <atomic>
#include <coroutine>
#include <exception>
#include <optional>
#include <stdexcept>
#include <type_traits>
#include <utility>

#include "engine/core/Cancellation.h"
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace engine {

// Raised on the main thread with the failure of every task that nobody awaited; cancellations are silent.
Event<std::exception_ptr>& OnUnobserved();

namespace detail {

// What all coroutines have in common, whatever they return.
class PromiseBase {
 public:
  PromiseBase() = default;

  // The first argument of a member coroutine is its object.
  template <class Self>
  explicit PromiseBase(Self& self) {
    if constexpr (std::is_base_of_v<Object, std::remove_cvref_t<Self>>) keepAlive = self.weak_from_this().lock();
  }
  // Either can go first at the shutdown: a task may be held elsewhere than by the coroutine that awaits it.
  ~PromiseBase() {
    if (awaiter) awaiter->awaited = nullptr;
    if (awaited) awaited->awaiter = nullptr;
  }

  // Where the state is none of these, it is the address of the coroutine that awaits this one.
  static inline void* const Running = nullptr;
  static inline char markers[2];
  static inline void* const Detached = &markers[0];
  static inline void* const Finished = &markers[1];

  std::atomic<void*> state = Running;
  std::exception_ptr failure;
  std::coroutine_handle<> handle;
  void** owner = nullptr;          // the task's pointer to this coroutine, while there is one
  PromiseBase* awaiter = nullptr;  // the coroutine that awaits this one
  PromiseBase* awaited = nullptr;  // the one that this one awaits
  std::shared_ptr<const Object> keepAlive;

  struct FinalAwaiter {
    bool await_ready() const noexcept { return false; }
    template <class Promise>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> ended) const noexcept {
      PromiseBase& promise = ended.promise();
      void* const before = promise.state.exchange(Finished);
      if (before == Running) return std::noop_coroutine();
      if (before != Detached) return std::coroutine_handle<>::from_address(before);
      if (promise.failure) ReportUnobserved(promise.failure);
      ended.destroy();
      return std::noop_coroutine();
    }
    void await_resume() const noexcept {}
  };

  std::suspend_never initial_suspend() const noexcept { return {}; }
  FinalAwaiter final_suspend() const noexcept { return {}; }
  void unhandled_exception() noexcept { failure = std::current_exception(); }
};

template <class T>
class PromiseResult : public PromiseBase {
 public:
  using PromiseBase::PromiseBase;
  template <class U>
  void return_value(U&& value) {
    result.emplace(std::forward<U>(value));
  }
  T Take() { return std::move(*result); }
  std::optional<T> result;
};

template <>
class PromiseResult<void> : public PromiseBase {
 public:
  using PromiseBase::PromiseBase;
  void return_void() const noexcept {}
  void Take() const noexcept {}
};

}  // namespace detail

// The result of a coroutine. It runs at once to its first real wait, and goes on whether or not anybody awaits it; a
// task that is dropped finishes by itself and its failure is logged. A task is awaited once, at any time.
//
// GCC 12 and the lifetime of what a coroutine uses set these rules; a test looks for breaches of the first two:
// - `co_await f(...);` holds no record in braces and no lambda that captures more than `this`, as GCC destroys both
//   twice. Records with a constructor are safe, and so is a task that was made in a statement of its own.
// - A lambda with captures is never a coroutine itself: its captures die first. A member function takes their place.
// - Parameters are values; references only to what outlives the wait.
template <class T = void>
class [[nodiscard]] Task {
 public:
  class promise_type : public detail::PromiseResult<T> {
   public:
    promise_type() = default;
    template <class Self, class... Args>
    explicit promise_type(Self& self, Args&...) : detail::PromiseResult<T>(self) {}
    Task get_return_object() { return Task(*this); }
  };

  Task(Task&& other) noexcept : _frame(std::exchange(other._frame, nullptr)) {
    if (_frame) Promise().owner = &_frame;
  }
  Task& operator=(Task&& other) noexcept {
    if (this != &other) {
      Forget();
      _frame = std::exchange(other._frame, nullptr);
      if (_frame) Promise().owner = &_frame;
    }
    return *this;
  }
  ~Task() { Forget(); }

  bool IsFinished() const { return !_frame || Promise().state == detail::PromiseBase::Finished; }

  // Lets the task go on by itself.
  void Forget() {
    if (!_frame) return;
    detail::PromiseBase& promise = Promise();
    promise.owner = nullptr;
    _frame = nullptr;
    void* const before = promise.state.exchange(detail::PromiseBase::Detached);
    if (before == detail::PromiseBase::Running) return;
    // Either it is over, or the coroutine that awaits it is being destroyed, and takes it along.
    if (before == detail::PromiseBase::Finished && promise.failure) detail::ReportUnobserved(promise.failure);
    promise.handle.destroy();
  }

  auto operator co_await() {
    if (!_frame) throw std::logic_error("This task was handed on, or ended with the game");
    return Awaiter{Promise()};
  }

 private:
  struct Awaiter {
    promise_type& promise;
    bool await_ready() const noexcept { return promise.state == detail::PromiseBase::Finished; }
    template <class Outer>
    bool await_suspend(std::coroutine_handle<Outer> outer) noexcept {
      promise.awaiter = &outer.promise();
      promise.awaiter->awaited = &promise;
      void* expected = detail::PromiseBase::Running;
      return promise.state.compare_exchange_strong(expected, outer.address());
    }
    T await_resume() {
      if (promise.awaiter) std::exchange(promise.awaiter, nullptr)->awaited = nullptr;
      if (promise.failure) std::rethrow_exception(std::exchange(promise.failure, nullptr));
      return promise.Take();
    }
  };

  explicit Task(promise_type& promise) {
    const auto handle = std::coroutine_handle<promise_type>::from_promise(promise);
    promise.handle = handle;
    promise.owner = &_frame;
    _frame = handle.address();
  }
  promise_type& Promise() const { return std::coroutine_handle<promise_type>::from_address(_frame).promise(); }

  void* _frame = nullptr;
};

// A task that is finished already.
inline Task<> CompletedTask() { co_return; }
template <class T>
Task<T> CompletedTask(T value) {
  co_return value;
}

}  // namespace engine
