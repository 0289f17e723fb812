#pragma once

#include "engine/core/CompletionSource.h"

namespace game {

// What a panel waits for from the player, one wait at a time. What comes while nobody waits is dropped.
template <class T>
class PlayerInput {
 public:
  // Cancels the wait before it, and also ends with the token.
  Task<T> Wait(CancellationToken token) {
    Cancel();
    _source.emplace();
    return _source->Wait(std::move(token));
  }
  void Complete(T value) {
    if (auto source = _source) source->SetResult(std::move(value));
  }
  void Cancel() {
    if (auto source = std::exchange(_source, std::nullopt)) source->SetCancelled();
  }

 private:
  std::optional<engine::CompletionSource<T>> _source;
};

}  // namespace game
