/*
 * Has the do not sell flag checked again when the game regains focus, since the device's setting
 * may have changed meanwhile. Initialize starts this and Dispose ends it.
 */
#pragma once

#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagModifier.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellStateHandler.h"

namespace game {

class DoNotSellStateHandler final : public IDoNotSellStateHandler, public engine::IDisposable {
 public:
  DoNotSellStateHandler(IApplicationEventsProvider& events, IDoNotSellFlagModifier& doNotSellFlag)
      : _events(events), _doNotSellFlag(doNotSellFlag) {}

  void Initialize() override {
    // The handler captures this, so Dispose must run before the object is destroyed.
    _subscription = _events.OnApplicationFocus.Subscribe([this](bool hasFocus) {
      if (hasFocus) _doNotSellFlag.CheckAndUpdateDoNotSellFlagIfNeeded();
    });
  }
  void Dispose() override { _subscription.Unsubscribe(); }

 private:
  IApplicationEventsProvider& _events;
  IDoNotSellFlagModifier& _doNotSellFlag;
  Subscription _subscription;
};

}  // namespace game
