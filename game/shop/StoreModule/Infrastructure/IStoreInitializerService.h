#pragma once

#include "engine/core/Task.h"

namespace game {

// Loads the catalogue and starts purchasing.
class IStoreInitializerService {
 public:
  virtual ~IStoreInitializerService() = default;
  virtual Task<> Initialize(CancellationToken token) = 0;
  // True after the first attempt to load the catalogue, however it ended.
  virtual bool Initialized() const = 0;
};

}  // namespace game
