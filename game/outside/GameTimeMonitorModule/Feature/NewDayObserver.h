#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/INewDayObserver.h"

namespace game {

// Compares dates, so that a day that began while the device slept is noticed at once.
class NewDayObserver final : public Object,
                             public INewDayObserver,
                             public engine::IInitializable,
                             public engine::IDisposable {
 public:
  explicit NewDayObserver(ITimeProviderSwitcher& clock) : _clock(clock) {}

  void Initialize() override { Observe(_lifetime.get_token()).Forget(); }
  void Dispose() override { _lifetime.request_stop(); }

 private:
  Task<> Observe(CancellationToken token);

  ITimeProviderSwitcher& _clock;
  CancellationTokenSource _lifetime;
};

}  // namespace game
