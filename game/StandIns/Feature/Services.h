#pragma once

#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteAudioManager.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSchedulerService.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/IUserEventBatchCollector.h"

// Events and outside services, as if there were none.
namespace game::stand_ins {

template <class Service>
struct NoEvent final : Service {
  engine::Task<> Initialize(engine::CancellationToken) override { return engine::CompletedTask(); }
  std::shared_ptr<const BaseStoryEventModel> ActiveStoryEvent() const override { return nullptr; }
};

struct RemoteAudio final : IRemoteAudioManager {
  AudioSourceWrapper PlaySound(const std::string&, const std::string&, float) override { return {}; }
  void PlayMusic(const std::string&, const std::string&, float, float) override {}
};

struct Consent final : IConsentService {
  bool IsInitialized() const override { return true; }
  bool IsUserHasTcf() const override { return false; }
  bool IsUsaRegion() const override { return false; }
  engine::Task<> LaunchAsync(bool, engine::CancellationToken) override { return engine::CompletedTask(); }
  engine::Task<> CheckConsentAsync(engine::CancellationToken) override { return engine::CompletedTask(); }
};

// Has no address, so no event is kept.
struct Telemetry final : ITelemetryEventSchedulerService, IUserEventBatchCollector {
  EventSchedulerState State() const override { return EventSchedulerState::NotCorrectUrl; }
  bool IsInitialized() const override { return false; }
  void Initialize(EventInitializationData) override {}
  bool IsAllowedToSendEvent() const override { return false; }
  void SetAllowedToSendEvent(bool) override {}

  const std::vector<UserEvent>& EventBatch() const override { return none; }
  std::vector<UserEvent> PeekEvents(int) override { return {}; }
  void AddEvent(UserEvent) override {}
  void RemoveEvent(const std::string&) override {}
  void ClearEvents() override {}
  std::vector<UserEvent> none;
};

}  // namespace game::stand_ins
