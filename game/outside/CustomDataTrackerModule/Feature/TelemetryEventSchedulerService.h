#pragma once

#include "engine/core/Container.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSchedulerService.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/IUserEventBatchCollector.h"

namespace game {

// Posts a full batch at once and a smaller one when the interval has passed. What fails to arrive is lost.
class TelemetryEventSchedulerService final : public Object,
                                             public ITelemetryEventSchedulerService,
                                             public engine::IDisposable {
 public:
  explicit TelemetryEventSchedulerService(IUserEventBatchCollector& userEventBatchCollector)
      : _userEventBatchCollector(userEventBatchCollector) {}

  EventSchedulerState State() const override { return _state; }
  bool IsInitialized() const override { return _state != EventSchedulerState::WaitForInitialization; }
  // Only the first call counts. The address must be one with https, as the events name the player.
  void Initialize(EventInitializationData initializationData) override;
  bool IsAllowedToSendEvent() const override { return _isAllowedToSendEvent; }
  void SetAllowedToSendEvent(bool isAllowed) override { _isAllowedToSendEvent = isAllowed; }
  void Dispose() override { _lifetime.request_stop(); }

 private:
  Task<> Run(EventInitializationData settings, CancellationToken token);
  Task<> SendBatch(EventInitializationData settings, CancellationToken token);

  IUserEventBatchCollector& _userEventBatchCollector;
  EventSchedulerState _state = EventSchedulerState::WaitForInitialization;
  bool _isAllowedToSendEvent = true;
  CancellationTokenSource _lifetime;
};

}  // namespace game
