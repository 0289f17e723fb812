#pragma once

#include "game/base/Core/Infrastructure/IEventBus.h"

namespace game {

class SignalEventBus final : public IEventBus {
 public:
  explicit SignalEventBus(engine::SignalBus& signalBus) : _signalBus(signalBus) {}

 protected:
  engine::SignalBus& Signals() override { return _signalBus; }

 private:
  engine::SignalBus& _signalBus;
};

}  // namespace game
