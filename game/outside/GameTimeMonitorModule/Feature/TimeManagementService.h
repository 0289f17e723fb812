/*
 * Keeps one counter for each kind of time and the finished seconds in GameTimeModel. Initialize
 * has to run before changes of focus are followed, and Dispose closes the open intervals. A total
 * consists of the stored seconds and those of an interval still running.
 */
#pragma once

#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/outside/GameTimeMonitorModule/Feature/GameTimeModel.h"

namespace game {

// Counts while a counter is active and the player looks at the game. What an interval brought is stored when it ends.
class TimeManagementService final : public ITimeManagementService,
                                    public engine::IInitializable,
                                    public engine::IDisposable {
 public:
  TimeManagementService(IApplicationEventsProvider& events, ITimeProviderSwitcher& clock, GameTimeModel& gameTimeModel)
      : _events(events), _clock(clock), _gameTimeModel(gameTimeModel) {}

  void Initialize() override;
  void Dispose() override;

  void ActivateController(TimeControllerType type) override;
  void DeactivateController(TimeControllerType type) override;
  int64_t GetTotalTimeInSecondsByType(TimeControllerType type) override;
  void ResetTotalTimeInSecondsByType(TimeControllerType type) override { _gameTimeModel.ResetDurationByType(type); }

 private:
  // The two fields differ while the focus is away: the counter stays activated but has no start,
  // which lets FollowFocus resume it later.
  struct Counter {
    bool isActivated = false;
    std::optional<DateTime> start;  // of the interval that runs
  };

  // Does nothing if the counter already has a start.
  void StartInterval(Counter& counter);
  // Does nothing if no interval runs.
  void EndInterval(TimeControllerType type, Counter& counter);
  void FollowFocus(bool hasFocus);
  int64_t SecondsSince(DateTime start) const;

  IApplicationEventsProvider& _events;
  ITimeProviderSwitcher& _clock;
  GameTimeModel& _gameTimeModel;
  // Filled on first use: looking up a type that is not there adds an inactive counter without a
  // start.
  std::map<TimeControllerType, Counter> _counters;
  Subscription _subscription;
};

}  // namespace game
