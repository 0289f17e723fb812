/*
 * Puts the sending of telemetry behind a single call that takes an event name and its parameters.
 * The scheduler, batch collector, navigation and server clock it may need are supplied once at
 * construction, so callers of SendEvent need to know none of them.
 */
#pragma once

#include "game/CustomDataTrackerModule/Infrastructure/ITelemetryEventSchedulerService.h"
#include "game/CustomDataTrackerModule/Infrastructure/IUserEventBatchCollector.h"
#include "game/GameCommon/Infrastructure/ITelemetryEventSenderServiceWrapper.h"
#include "game/NavigationModule/Infrastructure/INavigation.h"
#include "game/ZephraneModule/Infrastructure/IServerDateTimeProvider.h"

namespace game {

class TelemetryEventSenderServiceWrapper final : public ITelemetryEventSenderServiceWrapper {
 public:
  // Construction only stores the references and sends nothing.
  TelemetryEventSenderServiceWrapper(ITelemetryEventSchedulerService& telemetryEventSchedulerService,
                                     IUserEventBatchCollector& userEventBatchCollector, INavigation& navigation,
                                     IServerDateTimeProvider& serverDateTimeProvider)
      : _telemetryEventSchedulerService(telemetryEventSchedulerService),
        _userEventBatchCollector(userEventBatchCollector),
        _navigation(navigation),
        _serverDateTimeProvider(serverDateTimeProvider) {}

  // The event is lost where the telemetry has no valid address.
  void SendEvent(const std::string& eventName, const AnalyticsParameters& data) override;

 private:
  // None of the four collaborators is owned: they have to outlive the wrapper, and as references
  // they cannot be exchanged later.
  ITelemetryEventSchedulerService& _telemetryEventSchedulerService;
  IUserEventBatchCollector& _userEventBatchCollector;
  INavigation& _navigation;
  IServerDateTimeProvider& _serverDateTimeProvider;
};

}  // namespace game
