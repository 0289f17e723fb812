#pragma once

#include "engine/core/Task.h"

namespace engine::detail {

// A list of waiters that a waiter can leave at any moment, also while the list is being walked.
struct WaiterLink {
  WaiterLink* previous = this;
  WaiterLink* next = this;

  WaiterLink() = default;
  WaiterLink(const WaiterLink&) = delete;
  WaiterLink& operator=(const WaiterLink&) = delete;
  ~WaiterLink() { Leave(); }

  bool IsAlone() const { return next == this; }
  void Leave() {
    previous->next = next;
    next->previous = previous;
    previous = next = this;
  }
  void InsertBefore(WaiterLink& other) {
    Leave();
    previous = other.previous;
    next = &other;
    previous->next = this;
    other.previous = this;
  }
};

// A coroutine that is suspended for something else than another task: a frame, a result, another thread. Awaitables
// derive from it; all of this happens on the main thread.
class Waiter : public WaiterLink {
 public:
  // Waits in the given list. Where the game is shutting down the coroutine is set aside to be destroyed.
  template <class Promise>
  void Suspend(std::coroutine_handle<Promise> coroutine, WaiterLink& list) {
    _promise = &coroutine.promise();
    _coroutine = coroutine;
    EnterList(list);
  }

  // Goes on; after this call the waiter may be gone.
  void Resume() {
    Leave();
    _coroutine.resume();
  }
  // Goes on by throwing OperationCanceledException.
  void Cancel() {
    _cancelled = true;
    Resume();
  }

  void await_resume() const {
    if (_cancelled) throw OperationCanceledException();
  }

  // Destroys the coroutine together with all that await it.
  void DestroyCoroutine();

 protected:
  bool _cancelled = false;

 private:
  void EnterList(WaiterLink& list);

  PromiseBase* _promise = nullptr;
  std::coroutine_handle<> _coroutine;
};

// Coroutines that wait for a CompletionSource; the shutdown ends them.
WaiterLink& PendingResults();

}  // namespace engine::detail
