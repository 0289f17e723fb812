#pragma once

#include "engine/core/Task.h"

namespace game {

// The panel in which testers look into the running game and change it. Only a debug link opens it.
class IDebugPanelProvider {
 public:
  virtual ~IDebugPanelProvider() = default;
  virtual bool IsInitialized() const = 0;
  virtual void InitDebugPanel() = 0;
  virtual Task<> SetCheats(CancellationToken token) = 0;
};

}  // namespace game
