#include "game/events/DailyMissionOfferModule/Feature/GoalControllers.h"

#include <cmath>

#include "engine/core/Time.h"
#include "engine/core/Waits.h"

namespace game {

void AnyLevelGoalController::Track(std::shared_ptr<GoalProgress> goal) {
  _levelCompleted = _levelManager.LevelCompleted.Subscribe([this, goal](LevelType) {
    goal->AddProgress(1);
    GoalProgressUpdated.Raise();
  });
}

void PlayGameTimeController::Track(std::shared_ptr<GoalProgress> goal) {
  _goal = std::move(goal);
  _states = _globalStateManager.RegisterObserver(*this);
  _focusChanges = _applicationEvents.OnApplicationFocus.Subscribe([this](bool hasFocus) { OnFocusChanged(hasFocus); });
  OnGameStateChanged(_globalStateManager.CurrentState());
}

void PlayGameTimeController::OnGameStateChanged(GameState newState) {
  const bool isPlaying = newState == GameState::Gameplay && _globalStateManager.CurrentMode() == GameMode::Standard;
  if (isPlaying == _counting.has_value()) return;
  if (isPlaying) {
    _lastUpdate = engine::Time::Now();
    _counting.emplace();
    CountEachSecond(_counting->get_token()).Forget();
  } else {
    _counting->request_stop();
    _counting.reset();
    AddElapsedTime();
    GoalProgressUpdated.Raise();
  }
}

Task<> PlayGameTimeController::CountEachSecond(CancellationToken token) {
  while (true) {
    co_await engine::Delay(1, token);
    AddElapsedTime();
  }
}

void PlayGameTimeController::OnFocusChanged(bool hasFocus) {
  if (hasFocus || !_counting) return;
  AddElapsedTime();
  GoalProgressUpdated.Raise();
}

void PlayGameTimeController::AddElapsedTime() {
  const int seconds = static_cast<int>(std::nearbyint(engine::Time::Now() - _lastUpdate));
  if (seconds <= 0) return;
  _goal->AddProgress(seconds);
  _lastUpdate = engine::Time::Now();
}

void PlayGameTimeController::Dispose() {
  OnGameStateChanged(GameState::Loading);
  _states.Unsubscribe();
  _focusChanges.Unsubscribe();
}

}  // namespace game
