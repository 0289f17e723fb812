#pragma once

#include "engine/core/Task.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/DailyGoals.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"

namespace game {

// Counts what the player does for one kind of goal. It serves one day after another.
class IGoalController {
 public:
  virtual ~IGoalController() = default;
  // There is progress to save.
  Event<> GoalProgressUpdated;

  virtual DailyGoalType GoalType() const = 0;
  // From now on it counts for this goal, until it is disposed or gets the next one.
  virtual void Track(std::shared_ptr<GoalProgress> goal) = 0;
  // What is not saved yet is reported first.
  virtual void Dispose() = 0;
};

// Levels of all types count, but no duels.
class AnyLevelGoalController final : public IGoalController {
 public:
  explicit AnyLevelGoalController(ILevelManager& levelManager) : _levelManager(levelManager) {}

  DailyGoalType GoalType() const override { return DailyGoalType::CompleteAnyLevels; }
  void Track(std::shared_ptr<GoalProgress> goal) override;
  void Dispose() override { _levelCompleted.Unsubscribe(); }

 private:
  ILevelManager& _levelManager;
  Subscription _levelCompleted;
};

// The seconds of game time in levels.
class PlayGameTimeController final : public Object, public IGoalController, public IGameStateObserver {
 public:
  PlayGameTimeController(IGlobalStateManager& globalStateManager, IApplicationEventsProvider& applicationEvents)
      : _globalStateManager(globalStateManager), _applicationEvents(applicationEvents) {}

  DailyGoalType GoalType() const override { return DailyGoalType::PlayAnyGameTime; }
  void Track(std::shared_ptr<GoalProgress> goal) override;
  void Dispose() override;
  void OnGameStateChanged(GameState newState) override;

 private:
  Task<> CountEachSecond(CancellationToken token);
  void AddElapsedTime();
  // The device may end a game that was put away.
  void OnFocusChanged(bool hasFocus);

  IGlobalStateManager& _globalStateManager;
  IApplicationEventsProvider& _applicationEvents;
  Subscription _states, _focusChanges;
  std::shared_ptr<GoalProgress> _goal;
  std::optional<CancellationTokenSource> _counting;  // while a level is played
  float _lastUpdate = 0;
};

}  // namespace game
