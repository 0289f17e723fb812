#pragma once

#include <optional>

#include "engine/core/Task.h"

namespace engine {

// Keeps what a task yields, as soon as it does.
template <class T>
Task<> Keep(Task<T> task, std::optional<T>& result) {
  T value = co_await task;
  result = std::move(value);
}

}  // namespace engine
