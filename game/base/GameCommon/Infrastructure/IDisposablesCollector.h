#pragma once

#include "engine/core/Container.h"

namespace game {

// Disposes at the end of the run what its owners may not live to dispose.
class IDisposablesCollector {
 public:
  virtual ~IDisposablesCollector() = default;
  virtual void Track(std::shared_ptr<engine::IDisposable> disposable) = 0;
  virtual void Untrack(const std::shared_ptr<engine::IDisposable>& disposable) = 0;
};

}  // namespace game
