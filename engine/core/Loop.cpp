#include "engine/core/Loop.h"

#include <malloc.h>

#include <array>
#include <atomic>
#include <condition_variable>
#include <ctime>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/data/Log.h"

namespace engine {
namespace {

using detail::CallGuarded;
using detail::Waiter;
using detail::WaiterLink;

constexpr int kStages = static_cast<int>(Stage::Free) + 1;
constexpr int kMoments = 3;
constexpr int kUsualRate = 60;
constexpr int64_t kDeviceClock = std::numeric_limits<int64_t>::min();
constexpr double kTolerance = 1e-6;  // frames of 1/60 s do not add up to whole seconds exactly

struct State {
  std::array<std::vector<std::function<void()>>, kStages> parts;
  std::vector<std::function<void()>> shutdownParts;

  std::array<WaiterLink, kMoments> frameWaits;
  WaiterLink pendingResults;
  WaiterLink abandoned;
  int64_t frame = 0;

  double gameNow = 0, gameDelta = 0, realNow = 0, realDelta = 0;
  float scale = 1;
  std::atomic<int64_t> clock = kDeviceClock;  // in microseconds; other threads read it too

  int targetRate = kUsualRate;
  bool paused = false;
  bool quitting = false;
  std::atomic<bool> shuttingDown = false;

  std::mutex mutex;
  std::condition_variable jobsDone;
  int jobs = 0;
  std::vector<std::function<void()>> posted;
  const std::thread::id mainThread = std::this_thread::get_id();
};

State& Get() {
  static State state;
  return state;
}

// Knows the main thread from the start, not from the first call.
[[maybe_unused]] const State& madeOnMainThread = Get();

// Runs coroutines on threads of its own.
class Workers {
 public:
  static Workers& Instance() {
    static Workers workers;
    return workers;
  }
  void Run(std::coroutine_handle<> coroutine) {
    {
      std::lock_guard lock(_mutex);
      if (_threads.empty())
        for (int i = 0; i < WorkerCount(); ++i) _threads.emplace_back([this](std::stop_token stop) { Work(stop); });
      _queue.push_back(coroutine);
    }
    _added.notify_one();
  }

 private:
  // Each thread has a heap that rarely shrinks. Large blocks, such as pictures, stay out of them: those go back to the
  // system at once.
  Workers() { mallopt(M_MMAP_THRESHOLD, 1 << 20); }

  void Work(std::stop_token stop) {
    std::unique_lock lock(_mutex);
    while (_added.wait(lock, stop, [this] { return !_queue.empty(); })) {
      const auto coroutine = _queue.front();
      _queue.pop_front();
      lock.unlock();
      coroutine.resume();
      Loop::EndJob();
      lock.lock();
    }
  }

  std::mutex _mutex;
  std::condition_variable_any _added;
  std::deque<std::coroutine_handle<>> _queue;
  std::vector<std::jthread> _threads;
};

// Waits for a condition that is tested once a frame.
struct FrameWait : Waiter {
  FrameWait(std::function<bool()>& condition, CancellationToken& token, Moment moment)
      : condition(condition), token(token), moment(moment) {}

  bool await_ready() const { return false; }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> coroutine) {
    Suspend(coroutine, Get().frameWaits[static_cast<int>(moment)]);
  }
  void await_resume() const {
    if (failure) std::rethrow_exception(failure);
    Waiter::await_resume();
  }

  void Test() {
    if (token.stop_requested()) return Cancel();
    try {
      if (!condition()) return;
    } catch (...) {
      failure = std::current_exception();
    }
    Resume();
  }

  std::function<bool()>& condition;
  CancellationToken& token;
  Moment moment;
  std::exception_ptr failure;
};

// Tests the waits that are there now, oldest first; those added meanwhile have to wait for the next time.
void PassMoment(Moment moment) {
  WaiterLink& list = Get().frameWaits[static_cast<int>(moment)];
  WaiterLink end, place;
  end.InsertBefore(list);
  place.InsertBefore(*list.next);
  while (place.next != &end) {
    auto* const wait = static_cast<FrameWait*>(static_cast<Waiter*>(place.next));
    place.InsertBefore(*wait->next);
    wait->Test();
  }
}

void RunStage(Stage stage) {
  for (const auto& part : Get().parts[static_cast<int>(stage)]) CallGuarded(part);
}

void RunPosted() {
  std::vector<std::function<void()>> posted;
  {
    std::lock_guard lock(Get().mutex);
    posted.swap(Get().posted);
  }
  for (const auto& function : posted) CallGuarded(function);
}

void RunFrame(double seconds) {
  State& state = Get();
  ++state.frame;
  state.realDelta = seconds;
  state.realNow += seconds;
  state.gameDelta = seconds * state.scale;
  state.gameNow += state.gameDelta;
  if (state.clock != kDeviceClock) state.clock += std::llround(seconds * 1e6);

  PassMoment(Moment::TimeUpdate);
  RunStage(Stage::Input);
  RunPosted();
  PassMoment(Moment::Update);
  for (const Stage stage :
       {Stage::Start, Stage::Update, Stage::Animators, Stage::Tweens, Stage::Layout, Stage::LateUpdate})
    RunStage(stage);
  PassMoment(Moment::AfterLateUpdate);
  for (const Stage stage : {Stage::SettledLayout, Stage::Draw, Stage::Free}) RunStage(stage);
}

void WaitForJobs() {
  std::unique_lock lock(Get().mutex);
  Get().jobsDone.wait(lock, [] { return Get().jobs == 0; });
}

// Ends what waits now and what comes of it; true if there was anything.
bool EndWaits() {
  State& state = Get();
  bool any = false;
  WaitForJobs();
  {
    std::lock_guard lock(state.mutex);
    any = !state.posted.empty();
  }
  RunPosted();
  const auto cancelAll = [&any](WaiterLink& list) {
    for (; !list.IsAlone(); any = true) static_cast<Waiter*>(list.next)->Cancel();
  };
  for (WaiterLink& list : state.frameWaits) cancelAll(list);
  cancelAll(state.pendingResults);
  for (; !state.abandoned.IsAlone(); any = true) static_cast<Waiter*>(state.abandoned.next)->DestroyCoroutine();
  return any;
}

}  // namespace

Event<std::exception_ptr>& OnUnobserved() {
  static Event<std::exception_ptr> event;
  return event;
}

namespace detail {

void ReportUnobserved(const std::exception_ptr& failure) noexcept {
  try {
    std::rethrow_exception(failure);
  } catch (const OperationCanceledException&) {
    return;
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  } catch (...) {
    Log::Error("A task failed with something that is no exception");
  }
  if (!Loop::IsMainThread()) return Loop::Post([failure] { OnUnobserved().RaiseOrThrow(failure); });
  try {
    OnUnobserved().RaiseOrThrow(failure);  // reporting its listeners' failures would call them again
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
}

void Waiter::EnterList(WaiterLink& list) { InsertBefore(Loop::IsShuttingDown() ? Get().abandoned : list); }

void Waiter::DestroyCoroutine() {
  PromiseBase* outermost = _promise;
  while (outermost->awaiter) outermost = outermost->awaiter;
  if (outermost->owner) *outermost->owner = nullptr;
  outermost->handle.destroy();
}

WaiterLink& PendingResults() { return Get().pendingResults; }

}  // namespace detail

float Time::Now() { return static_cast<float>(Get().gameNow); }
float Time::Delta() { return static_cast<float>(Get().gameDelta); }
float Time::Scale() { return Get().scale; }
void Time::SetScale(float scale) { Get().scale = scale; }
double Time::Real() { return Get().realNow; }
double Time::RealDelta() { return Get().realDelta; }

UtcTime Clock::UtcNow() {
  const int64_t clock = Get().clock;
  if (clock != kDeviceClock) return UtcTime(std::chrono::microseconds(clock));
  return std::chrono::time_point_cast<std::chrono::microseconds>(std::chrono::system_clock::now());
}
LocalTime Clock::LocalNow() { return ToLocal(UtcNow()); }
LocalTime Clock::ToLocal(UtcTime time) {
  const std::time_t seconds = std::chrono::floor<std::chrono::seconds>(time).time_since_epoch().count();
  std::tm fields{};
  tzset();  // the device may be in another zone by now, which the next call alone wouldn't notice
  localtime_r(&seconds, &fields);
  return LocalTime(time.time_since_epoch() + std::chrono::seconds(fields.tm_gmtoff));
}
UtcTime Clock::ToUtc(LocalTime time) {
  const auto day = std::chrono::floor<std::chrono::seconds>(time);
  const std::time_t seconds = day.time_since_epoch().count();
  std::tm fields{};
  gmtime_r(&seconds, &fields);
  fields.tm_isdst = -1;
  return UtcTime(std::chrono::seconds(mktime(&fields)) + (time - day));
}
void Clock::Set(std::optional<UtcTime> time) { Get().clock = time ? time->time_since_epoch().count() : kDeviceClock; }

void Loop::On(Stage stage, std::function<void()> part) {
  Get().parts[static_cast<int>(stage)].push_back(std::move(part));
}
void Loop::OnShutdown(std::function<void()> part) { Get().shutdownParts.push_back(std::move(part)); }

void Loop::Run(const std::function<void(double)>& wait) {
  using Steady = std::chrono::steady_clock;
  State& state = Get();
  auto last = Steady::now();
  while (!state.quitting) {
    const std::chrono::duration<double> frame(1.0 / state.targetRate);
    const std::chrono::duration<double> left = frame - (Steady::now() - last);
    if (state.paused) {
      wait(0.25);
      last = Steady::now();
      continue;
    }
    if (left.count() > 0) {
      wait(left.count());
      if (state.paused || Steady::now() - last < frame * 0.5) continue;
    }
    const auto now = Steady::now();
    RunFrame(std::chrono::duration<double>(now - last).count());
    last = now;
  }
}

void Loop::Quit() { Get().quitting = true; }
void Loop::SetTargetRate(int framesPerSecond) { Get().targetRate = std::max(1, framesPerSecond); }
void Loop::SetPaused(bool paused) { Get().paused = paused; }

void Loop::Step(double seconds) {
  WaitForJobs();
  RunFrame(seconds);
}
void Loop::RunFor(double seconds) {
  for (double end = Time::Real() + seconds - kTolerance; Time::Real() < end;) Step();
}
bool Loop::RunUntil(const std::function<bool()>& condition, double limit) {
  for (const double end = Time::Real() + limit; !condition(); Step())
    if (Time::Real() > end) return false;
  return true;
}

void Loop::Post(std::function<void()> function) {
  std::lock_guard lock(Get().mutex);
  Get().posted.push_back(std::move(function));
}
void Loop::BeginJob() {
  std::lock_guard lock(Get().mutex);
  ++Get().jobs;
}
void Loop::EndJob() {
  std::lock_guard lock(Get().mutex);
  if (--Get().jobs == 0) Get().jobsDone.notify_all();
}
bool Loop::IsMainThread() { return std::this_thread::get_id() == Get().mainThread; }

void Loop::Shutdown() {
  State& state = Get();
  state.shuttingDown = true;
  while (EndWaits()) {
  }
  for (size_t i = state.shutdownParts.size(); i-- > 0;) CallGuarded(state.shutdownParts[i]);
  while (EndWaits()) {
  }
  state.shuttingDown = false;
  state.quitting = state.paused = false;
  state.gameNow = state.gameDelta = state.realNow = state.realDelta = 0;
  state.scale = 1;
  state.targetRate = kUsualRate;
  state.clock = kDeviceClock;
  OnUnobserved().Clear();
}
bool Loop::IsShuttingDown() { return Get().shuttingDown; }

Task<> Until(std::function<bool()> condition, CancellationToken token, Moment moment) {
  FrameWait wait(condition, token, moment);
  co_await wait;
}
Task<> While(std::function<bool()> condition, CancellationToken token, Moment moment) {
  return Until([condition = std::move(condition)] { return !condition(); }, std::move(token), moment);
}
Task<> Frames(int count, CancellationToken token) {
  return Until([last = Get().frame + count] { return Get().frame >= last; }, std::move(token));
}
Task<> NextFrame(CancellationToken token, Moment moment) {
  return Until([frame = Get().frame] { return Get().frame > frame; }, std::move(token), moment);
}
Task<> Delay(double seconds, CancellationToken token, TimeKind kind) {
  const double& now = kind == TimeKind::Game ? Get().gameNow : Get().realNow;
  return Until(
      [&now, end = now + seconds - kTolerance, frame = Get().frame] { return Get().frame > frame && now >= end; },
      std::move(token));
}
Task<> AfterLateUpdate(CancellationToken token) {
  return Until([] { return true; }, std::move(token), Moment::AfterLateUpdate);
}

Task<bool> Quiet(Task<> task) {
  try {
    co_await task;
  } catch (const OperationCanceledException&) {
    co_return true;
  }
  co_return false;
}

bool ToWorker::await_ready() const { return Loop::IsShuttingDown(); }
void ToWorker::await_suspend(std::coroutine_handle<> coroutine) const {
  Loop::BeginJob();
  Workers::Instance().Run(coroutine);
}
void ToWorker::await_resume() const {
  if (Loop::IsMainThread()) throw OperationCanceledException();
}
bool ToMain::await_ready() const { return Loop::IsMainThread(); }
void ToMain::await_suspend(std::coroutine_handle<> coroutine) const {
  Loop::Post([coroutine] { coroutine.resume(); });
}
void ToMain::await_resume() const {
  if (Loop::IsShuttingDown()) throw OperationCanceledException();
}
int WorkerCount() { return std::max(1, static_cast<int>(std::thread::hardware_concurrency()) - 1); }

bool Semaphore::TryTake() {
  if (_state->count <= 0 || !_state->queue.empty()) return false;
  --_state->count;
  return true;
}
Task<> Semaphore::Take(CancellationToken token) {
  if (TryTake()) return CompletedTask();
  return TakeFrom(_state, std::move(token));
}
Task<> Semaphore::TakeFrom(std::shared_ptr<State> state, CancellationToken token) {
  const int ticket = ++state->lastTicket;
  state->queue.push_back(ticket);
  const std::shared_ptr<void> leaveQueue(nullptr, [state, ticket](void*) { std::erase(state->queue, ticket); });
  std::function<bool()> isNext = [state, ticket] { return state->count > 0 && state->queue.front() == ticket; };
  co_await Until(std::move(isNext), std::move(token));
  --state->count;
}

}  // namespace engine
