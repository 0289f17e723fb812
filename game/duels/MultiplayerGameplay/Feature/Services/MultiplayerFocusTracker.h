#pragma once

#include "engine/core/Time.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerFocusTracker.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerGameplaySettingModel.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"

namespace game {

class MultiplayerFocusTracker final : public IMultiplayerFocusTracker {
 public:
  MultiplayerFocusTracker(IApplicationEventsProvider& application, MultiplayerGameplaySettingModel& settings)
      : _application(application), _settings(settings) {}

  void BeginTracking() override;
  void PauseTracking() override { _isPaused = true; }
  void ResumeTracking() override { _isPaused = false; }
  void EndTracking() override;
  void Dispose() override;

 private:
  void NoteFocus(bool hasFocus);

  IApplicationEventsProvider& _application;
  MultiplayerGameplaySettingModel& _settings;
  Subscription _focus;
  std::optional<engine::UtcTime> _focusLostTime;
  bool _isPaused = false;
};

class MultiplayerAdFocusTrackerService final : public IMultiplayerAdFocusTrackerService {
 public:
  MultiplayerAdFocusTrackerService(IRewardedAdFacade& ads, IMultiplayerFocusTracker& focusTracker)
      : _ads(ads), _focusTracker(focusTracker) {}

  void StartTracking() override;
  void StopTracking() override;

 private:
  IRewardedAdFacade& _ads;
  IMultiplayerFocusTracker& _focusTracker;
  Subscription _beginning, _end;
};

}  // namespace game
