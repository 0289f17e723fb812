#pragma once

#include "engine/core/Container.h"
#include "engine/device/Device.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"

namespace game {

// Hears, from the start of the game to its end, when play begins and ends.
class PlayObserver : public engine::IInitializable, public engine::IDisposable, public IGameStateObserver {
 public:
  explicit PlayObserver(IGlobalStateManager& globalStateManager) : _globalStateManager(globalStateManager) {}

  void Initialize() override { _registration = _globalStateManager.RegisterObserver(*this); }
  void Dispose() override { _registration.Unsubscribe(); }
  void OnGameStateChanged(GameState newState) override { OnPlayChanged(newState == GameState::Gameplay); }

 protected:
  virtual void OnPlayChanged(bool isPlaying) = 0;

 private:
  IGlobalStateManager& _globalStateManager;
  Subscription _registration;
};

// Counts the time of play.
class GameplayTimeProcessor final : public PlayObserver {
 public:
  GameplayTimeProcessor(IGlobalStateManager& globalStateManager, ITimeManagementService& timeManagementService)
      : PlayObserver(globalStateManager), _timeManagementService(timeManagementService) {}

 private:
  void OnPlayChanged(bool isPlaying) override {
    if (isPlaying)
      _timeManagementService.ActivateController(TimeControllerType::Gameplay);
    else
      _timeManagementService.DeactivateController(TimeControllerType::Gameplay);
  }
  ITimeManagementService& _timeManagementService;
};

// Keeps the screen awake during play.
class ScreenSleepProcessor final : public PlayObserver {
 public:
  explicit ScreenSleepProcessor(IGlobalStateManager& globalStateManager) : PlayObserver(globalStateManager) {}

 private:
  void OnPlayChanged(bool isPlaying) override { engine::Device::KeepAwake(isPlaying); }
};

}  // namespace game
