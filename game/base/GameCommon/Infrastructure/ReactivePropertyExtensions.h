#pragma once

#include "engine/core/Waits.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"

namespace game {

// Ends at the first frame in which the property, which must live until then, has the value. It sees nothing of what
// happens between two frames.
template <class T>
Task<> WaitForValue(const ReactiveProperty<T>& property, std::type_identity_t<T> value, CancellationToken token = {}) {
  return engine::Until([&property, value = std::move(value)] { return property.Value() == value; }, std::move(token));
}
// Ends at the first frame in which it has another value.
template <class T>
Task<> WaitWhileValue(const ReactiveProperty<T>& property, std::type_identity_t<T> value,
                      CancellationToken token = {}) {
  return engine::While([&property, value = std::move(value)] { return property.Value() == value; }, std::move(token));
}

}  // namespace game
