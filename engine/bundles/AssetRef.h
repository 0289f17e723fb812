#pragma once

#include <any>

#include "engine/bundles/Bundles.h"

namespace engine {

// Names one downloadable asset by its id and remembers it while it is loaded. Copies share what they remember.
class AssetRef {
 public:
  explicit AssetRef(std::string id) : _state(std::make_shared<State>(State{std::move(id), {}, {}, {}})) {}

  const std::string& Id() const { return _state->id; }
  // Serves as a key.
  operator const std::string&() const { return _state->id; }

  // Starts to load it, which becomes the current operation.
  template <class T>
  Handle<Asset<T>> Load() {
    const Handle<Asset<T>> handle = Bundles::Load<T>(Id());
    _state->current = handle;
    _state->typed = handle;
    _state->release = [handle] { Bundles::Release(handle); };
    return handle;
  }
  const AnyHandle& Current() const { return _state->current; }

  bool IsLoaded() const { return Current().IsValid() && Current().Status() == HandleStatus::Succeeded; }
  // Empty unless it is loaded; throws std::bad_any_cast where it was loaded as something else.
  template <class T>
  Asset<T> Get() const {
    return IsLoaded() ? std::any_cast<Handle<Asset<T>>>(_state->typed).Result() : Asset<T>();
  }
  void Release() {
    if (_state->release) _state->release();
  }

 private:
  struct State {
    std::string id;
    AnyHandle current;
    std::any typed;  // the same with its type
    std::function<void()> release;
  };
  std::shared_ptr<State> _state;
};

}  // namespace engine
