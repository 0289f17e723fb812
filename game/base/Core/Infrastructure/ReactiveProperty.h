#pragma once

#include <concepts>

#include "engine/core/Event.h"

namespace game {

// A value that tells its listeners when a different one is set.
template <class T>
class ReactiveProperty {
 public:
  explicit ReactiveProperty(T defaultValue = {}) : _default(defaultValue), _value(std::move(defaultValue)) {}

  const T& Value() const { return _value; }

  // Setting nothing (an empty pointer or optional) always notifies.
  void SetValue(T value) {
    if constexpr (std::equality_comparable<T>) {
      if (!IsNothing(value) && value == _value) return;
    }
    _value = std::move(value);
    OnValueUpdated();
  }

  // Calls the listeners in the order they were added; for whoever changed the inside of the value. A failing listener
  // ends the round, and whoever set the value hears of it.
  void OnValueUpdated() { _listeners.RaiseOrThrow(_value); }

  // Listens for as long as the subscription lives, and is called at once with the current value unless told otherwise.
  Subscription AddListener(std::function<void(const T&)> listener, bool callAfterSubscribe = true) {
    Subscription subscription = _listeners.Subscribe(listener);
    if (callAfterSubscribe) listener(_value);
    return subscription;
  }

  // Drops all listeners and returns to the first value, silently.
  void Dispose() {
    _listeners.Clear();
    _value = _default;
  }

 private:
  static bool IsNothing(const T& value) {
    if constexpr (requires { value == nullptr; })
      return value == nullptr;
    else if constexpr (requires { value.has_value(); })
      return !value.has_value();
    else
      return false;
  }

  T _default;
  T _value;
  Event<T> _listeners;  // by value: a listener may set the next one
};

}  // namespace game
