#pragma once

#include "engine/core/Container.h"
#include "engine/core/Task.h"

namespace game {

// Gives the key under which something is kept.
template <class TValue, class TKey>
class IKeysProvider {
 public:
  virtual ~IKeysProvider() = default;
  virtual TKey ProvideKey(const TValue& value) const = 0;
};

// Makes new objects.
template <class T>
class IFactorySync {
 public:
  virtual ~IFactorySync() = default;
  virtual T Create() = 0;
};

template <class T>
class IFactoryAsync {
 public:
  virtual ~IFactoryAsync() = default;
  virtual Task<T> CreateAsync(CancellationToken token) = 0;
};

// Makes objects that need no arguments. It serves every IFactorySync.
template <class T>
class ActivatorObjectFactory final : public IFactorySync<T> {
 public:
  T Create() override { return T(); }
};

}  // namespace game

template <class T>
struct engine::Implementation<game::IFactorySync<T>> {
  using Type = game::ActivatorObjectFactory<T>;
};
