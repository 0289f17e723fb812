#pragma once

#include <functional>

#include "engine/core/Time.h"
#include "engine/core/Waits.h"

namespace engine {

// What a frame does, in this order. Ordinary awaited code runs between Input and Start.
enum class Stage {
  Input,
  Start,
  Update,
  Animators,
  Tweens,
  Layout,
  LateUpdate,
  SettledLayout,
  Draw,
  Free,
};

// Runs the game frame by frame on the main thread.
class Loop {
 public:
  // Registers a part of the engine, for as long as the program runs; the earlier registered runs first.
  static void On(Stage stage, std::function<void()> part);
  // Registers what a part of the engine forgets at the shutdown, when all waits have ended.
  static void OnShutdown(std::function<void()> part);

  // Runs frames at the target rate until Quit. `wait` sleeps for at most so many seconds and may return early, when
  // there is input.
  static void Run(const std::function<void(double seconds)>& wait);
  static void Quit();

  // Frames a second, 60 unless set.
  static void SetTargetRate(int framesPerSecond);
  // While paused no frames run, and game time leaves the gap out.
  static void SetPaused(bool paused);

  // Runs one frame of so many seconds. It waits first for running worker jobs and network requests, so that their
  // results arrive in the same frame on every machine.
  static void Step(double seconds = 1.0 / 60);
  static void RunFor(double seconds);
  // Runs frames until the condition holds; false when it does not within the limit.
  static bool RunUntil(const std::function<bool()>& condition, double limit = 60);

  // Runs a function on the main thread at the next Update. May be called from any thread.
  static void Post(std::function<void()> function);
  // Work that Step waits for: a job begins on the main thread and ends on any.
  static void BeginJob();
  static void EndJob();
  static bool IsMainThread();

  // Ends every pending wait as cancelled, and destroys the coroutines that wait again. Afterwards the loop is as new.
  static void Shutdown();
  static bool IsShuttingDown();
};

}  // namespace engine
