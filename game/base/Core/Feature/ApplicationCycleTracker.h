#pragma once

#include "engine/scene/Component.h"
#include "game/base/Core/Infrastructure/IEventBus.h"
#include "game/base/Core/Infrastructure/Signals.h"

namespace game {

// Fires a signal when the game ends.
class ApplicationCycleTracker final : public Component {
 public:
  void Inject(engine::Container& container) override { _eventBus = &container.Resolve<IEventBus>(); }
  void OnQuit() override {
    if (_eventBus) _eventBus->Fire<OnApplicationQuitSignal>();
  }

 private:
  IEventBus* _eventBus = nullptr;
};

}  // namespace game
