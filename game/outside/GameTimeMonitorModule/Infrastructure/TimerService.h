#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "engine/core/Time.h"

namespace game {

// A countdown that can pause. Whoever needs one makes their own with std::make_shared. It counts the frames' time, and
// each step as a tenth of a second; what a pause leaves is read off the device's clock.
class TimerService final : public Object {
 public:
  static constexpr int UpdateIntervalMs = 100;

  // The seconds that are left, after every step.
  Event<float> OnRemainingTimeUpdated;
  float RemainingTime() const { return _remainingTime; }
  bool IsRunning() const { return _isRunning; }
  // Is cancelled when the countdown ends, however it does. Take it after the start: without a countdown it never is.
  CancellationToken Token() const { return _run ? _run->Token() : CancellationToken(); }

  // Ends with the countdown. One that was running is given up.
  Task<> StartTimerAsync(float timeInSeconds, CancellationToken token = {});
  // Goes on after a pause; otherwise it does nothing.
  Task<> ResumeTimerAsync(CancellationToken token = {});
  // Keeps the whole seconds that are left.
  void PauseTimer();
  // Leaves nothing to resume, and nobody who listens.
  void ResetTimer();
  void Dispose();

 private:
  using Seconds = std::chrono::duration<double>;

  Task<> CountDown(float seconds, CancellationToken token);
  void Stop();

  float _remainingTime = 0;
  bool _isRunning = false;
  engine::UtcTime _endTime;
  std::shared_ptr<engine::LinkedTokenSource> _run;  // the current countdown's source
};

}  // namespace game
